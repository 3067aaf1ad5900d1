import {Animated, StyleSheet, View} from 'react-native';
import {useTheme} from '@/ui/theme/useTheme';

export const MIN_HEIGHT = 0;
export const MAX_HEIGHT = 150;

type AudioLevelProps = {height: Animated.AnimatedInterpolation<number>};

export const AudioLevel = ({height}: AudioLevelProps) => (
  <View style={styles.place}>
    <View style={styles.above} />
    <View style={styles.track}>
      <Animated.View
        style={[
          styles.bar,
          {backgroundColor: useTheme().colors.primary},
          // Phones can move a part while the code is busy, but not make it higher.
          {transform: [{translateY: Animated.subtract(MAX_HEIGHT, height)}]},
        ]}
      />
    </View>
    <View style={styles.below} />
  </View>
);

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 20,
    pointerEvents: 'none',
  },
  above: {flex: 1},
  // In a low area it moves up, away from the buttons.
  below: {flex: 1, minHeight: 70},
  track: {
    width: 11,
    height: MAX_HEIGHT,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: '#B4B4B4',
  },
  bar: {height: MAX_HEIGHT, borderRadius: 10},
});
