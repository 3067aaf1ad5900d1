import Slider, {type SliderProps} from '@react-native-community/slider';
import {StyleSheet} from 'react-native';

type SeekSliderProps = Pick<
  SliderProps,
  'value' | 'maximumValue' | 'maximumTrackTintColor' | 'onValueChange' | 'onSlidingComplete'
> & {color: string; thumbSize: number; disabled?: boolean};

/** Where a recording stands; the thumb can be moved, and a tap on the line moves it there. */
export const SeekSlider = ({color, thumbSize, value = 0, ...props}: SeekSliderProps) => {
  // Browsers know the thumb's size only as a style.
  const thumb = {
    thumbSize,
    thumbStyle: {width: thumbSize, height: thumbSize, borderRadius: thumbSize / 2},
  };
  return (
    <Slider
      {...thumb}
      {...props}
      value={value}
      minimumValue={0}
      tapToSeek
      thumbTintColor={color}
      minimumTrackTintColor={color}
      accessibilityLabel="Position"
      aria-valuenow={value}
      aria-valuemin={0}
      aria-valuemax={props.maximumValue}
      style={styles.slider}
    />
  );
};

const styles = StyleSheet.create({slider: {flex: 1, height: 44}});
