import Color from 'color';
import {useEffect, useRef} from 'react';
import {Animated, Easing, StyleSheet} from 'react-native';
import {RoundButton} from '@/ui/components/buttons';
import {communityIcon} from '@/ui/components/display/Icon';
import {hasNativeDriver} from '@/ui/theme/motion';
import {useTheme} from '@/ui/theme/useTheme';

const SIZE = 40;

/** Leads back to the newest. It comes slowly, so that it disturbs nobody who reads on. */
export const ScrollToTop = ({onPress}: {onPress: () => void}) => {
  const {primary} = useTheme().colors;
  const opacity = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    Animated.timing(opacity, {
      toValue: 1,
      duration: 1500,
      easing: Easing.out(Easing.exp),
      useNativeDriver: hasNativeDriver,
    }).start();
  }, [opacity]);
  return (
    <Animated.View style={[styles.corner, {opacity}]}>
      <RoundButton
        icon={{...communityIcon('arrow-up'), size: 30, color: '#000'}}
        onPress={onPress}
        drawnSize={SIZE}
        accessibilityLabel="Scroll to the top"
        style={[styles.button, {backgroundColor: Color(primary).alpha(0.5).string()}]}
      />
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  corner: {position: 'absolute', right: 16, bottom: 16},
  button: {width: SIZE, height: SIZE, minHeight: SIZE, margin: 0},
});
