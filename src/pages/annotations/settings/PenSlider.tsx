import Slider from '@react-native-community/slider';
import {type ReactNode, useState} from 'react';
import {StyleSheet, View} from 'react-native';

type PenSliderProps = {
  name: string;
  value: number;
  range: {minimumValue: number; maximumValue: number; spep: number};
  /** How the pen draws with a value; it follows the thumb. */
  renderPreview: (value: number) => ReactNode;
  /** The thumb was let go. */
  onChange: (value: number) => void;
};

/** Thumbs stop between the steps by a hair: 0.30000000000000004. */
const tidy = (value: number) => Number(value.toFixed(2));

export const PenSlider = ({name, value, range, renderPreview, onChange}: PenSliderProps) => {
  const [shown, setShown] = useState(value);
  // The slider itself starts there and then follows the thumb alone.
  const [start] = useState(value);
  const {minimumValue, maximumValue, spep} = range;
  return (
    <View style={styles.row}>
      <View style={styles.preview}>{renderPreview(shown)}</View>
      <Slider
        value={start}
        minimumValue={minimumValue}
        maximumValue={maximumValue}
        step={spep}
        onValueChange={next => setShown(tidy(next))}
        onSlidingComplete={next => onChange(tidy(next))}
        minimumTrackTintColor="#007AFF"
        thumbTintColor="#007AFF"
        accessibilityLabel={name}
        aria-valuenow={shown}
        aria-valuemin={minimumValue}
        aria-valuemax={maximumValue}
        style={styles.slider}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  row: {minHeight: 50, flexDirection: 'row', alignItems: 'center'},
  preview: {minWidth: 50, alignItems: 'center'},
  slider: {flex: 1, height: 44},
});
