import {type ReactNode, useEffect, useRef} from 'react';
import {Animated, Easing, StyleSheet, View} from 'react-native';
import {hasNativeDriver} from '@/ui/theme/motion';

const START_SCALE = 1;
const START_OPACITY = 1;
const END_OPACITY = 0;

type PulseAnimationProps = {
  /** Diameter of the circle; content of the same size stands exactly over it. */
  size: number;
  /** How many times its size the circle grows to before it is gone. */
  maxScale: number;
  color: string;
  /** Milliseconds of one growth. */
  duration: number;
  /** Milliseconds before the first growth. */
  delay?: number;
  children?: ReactNode;
};

/** A circle that grows out from behind its content and fades, over and over. */
const PulseAnimation = ({
  size,
  maxScale,
  color,
  duration,
  delay = 0,
  children,
}: PulseAnimationProps) => {
  const scale = useRef(new Animated.Value(START_SCALE)).current;

  useEffect(() => {
    scale.setValue(START_SCALE);
    const growth = Animated.timing(scale, {
      toValue: maxScale,
      duration,
      easing: Easing.inOut(Easing.quad),
      useNativeDriver: hasNativeDriver,
    });
    const pulse = Animated.sequence([Animated.delay(delay), Animated.loop(growth)]);
    pulse.start();
    return () => pulse.stop();
  }, [scale, maxScale, duration, delay]);

  const opacity = scale.interpolate({
    inputRange: [START_SCALE, maxScale],
    outputRange: [START_OPACITY, END_OPACITY],
    extrapolate: 'clamp',
  });
  return (
    <View>
      <Animated.View
        style={[
          styles.circle,
          {width: size, height: size, borderRadius: size / 2, backgroundColor: color},
          {opacity, transform: [{scale}]},
        ]}
      />
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  circle: {position: 'absolute', top: 0, left: 0},
});

export default PulseAnimation;
