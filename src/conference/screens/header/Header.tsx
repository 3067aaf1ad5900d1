import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import Animated, {useAnimatedStyle} from 'react-native-reanimated';
import {HEADER_CONTENT_HEIGHT} from '@/conference/stageConstants';
import {BlurBackground} from '@/platform/blur';
import Text from '@/ui/components/display/Text';
import {useInsets} from '@/ui/theme/useInsets';
import {outOfReach} from '../outOfReach';
import {useSlide} from '../useSlide';

type HeaderProps = {
  isVisible: boolean;
  title?: string;
  titleIcon?: ReactNode;
  subtitle?: ReactNode;
  leftComponent?: ReactNode;
  rightComponent?: ReactNode;
};

/** Lies over the stage's top edge, and slides over it when it is to go. */
export const Header = ({
  isVisible,
  title,
  titleIcon,
  subtitle,
  leftComponent,
  rightComponent,
}: HeaderProps) => {
  const insets = useInsets();
  const height = insets.top + HEADER_CONTENT_HEIGHT;
  const offset = useSlide(isVisible ? 0 : -height);
  const place = useAnimatedStyle(() => ({transform: [{translateY: offset.value}]}));
  return (
    <Animated.View style={[styles.header, {height}, place]} {...outOfReach(!isVisible)}>
      <BlurBackground />
      <View
        style={[
          styles.row,
          {marginTop: insets.top, marginLeft: insets.left, marginRight: insets.right},
        ]}
      >
        {leftComponent}
        <View style={styles.main}>
          <View style={styles.titleLine}>
            {titleIcon}
            <Text
              role="heading"
              numberOfLines={1}
              // Large letters leave room for the line below.
              maxFontSizeMultiplier={1.3}
              style={styles.title}
            >
              {title}
            </Text>
          </View>
          {subtitle}
        </View>
        {rightComponent}
      </View>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  header: {position: 'absolute', top: 0, left: 0, right: 0, overflow: 'hidden'},
  row: {flex: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 10, gap: 10},
  main: {flex: 1, alignItems: 'center'},
  // A line height would grow beyond the letters on Android, and push the second line out of sight.
  titleLine: {maxWidth: '100%', minHeight: 24, flexDirection: 'row', alignItems: 'center'},
  title: {flexShrink: 1, fontSize: 16, fontWeight: '600', color: '#fff'},
});
