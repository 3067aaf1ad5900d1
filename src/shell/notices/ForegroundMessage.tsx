import {Animated, type GestureResponderHandlers, StyleSheet, View} from 'react-native';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Text from '@/ui/components/display/Text';
import {readableOn} from '@/ui/theme/contrast';
import {useInsets} from '@/ui/theme/useInsets';
import {useTheme} from '@/ui/theme/useTheme';

type ForegroundMessageProps = {
  title: string;
  body: string;
  offset: Animated.Value;
  handlers: GestureResponderHandlers;
  onPress: () => void;
};

export const ForegroundMessage = ({
  title,
  body,
  offset,
  handlers,
  onPress,
}: ForegroundMessageProps) => {
  const {primary} = useTheme().colors;
  const {top} = useInsets();
  const color = readableOn(primary);
  return (
    <View style={styles.layer}>
      <Animated.View {...handlers} style={[styles.banner, {transform: [{translateY: offset}]}]}>
        <Touchable
          onPress={onPress}
          accessibilityLiveRegion="polite"
          style={{backgroundColor: primary}}
        >
          <View style={{height: top}} />
          <View style={styles.texts}>
            <Text numberOfLines={1} style={[styles.text, styles.title, {color}]}>
              {title}
            </Text>
            {Boolean(body) && (
              <Text numberOfLines={2} style={[styles.text, {color}]}>
                {body}
              </Text>
            )}
          </View>
        </Touchable>
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  // Above the notices.
  layer: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  banner: {width: '100%', maxWidth: 450, userSelect: 'none'},
  texts: {minHeight: 44, justifyContent: 'center', padding: 10},
  text: {fontSize: 16},
  title: {fontWeight: '700'},
});
