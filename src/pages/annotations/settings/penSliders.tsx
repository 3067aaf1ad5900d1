/*
 * Two controls for the pen, its size and its opacity, built on the same PenSlider. Each hands it a
 * range, the current value and a function that draws a sample for whatever value is shown. They
 * keep no state: the value comes from the parent and changes go back through onChange.
 */
import {StyleSheet, View} from 'react-native';
import Svg, {Polygon} from 'react-native-svg';
import {hexToRgba} from '../hexToRgba';
import {PenSlider} from './PenSlider';

type PenValueProps = {value: number; color: string; onChange: (value: number) => void};

const sizes = {previewMaxSize: 24, minimumValue: 2, maximumValue: 24, spep: 1};
const opacities = {minimumValue: 0.1, maximumValue: 1, spep: 0.1};

/**
 * A size of 0 counts as missing too, and is shown as 10.
 */
export const SizeSlider = ({value, color, onChange}: PenValueProps) => (
  <PenSlider
    name="Pen size"
    value={value || 10}
    range={sizes}
    onChange={onChange}
    renderPreview={shown => {
      // Scaled so that the largest pen fills the preview: 24 / 24 * 10 gives a disc 10 across.
      const size = (sizes.previewMaxSize / sizes.maximumValue) * shown;
      const disc = {width: size, height: size, borderRadius: size / 2};
      return <View style={[disc, {backgroundColor: color || '#F00'}]} />;
    }}
  />
);

/** Half of the sample is a paler one, so that full opacity shows as a difference too. */
export const OpacitySlider = ({value, color, onChange}: PenValueProps) => (
  <PenSlider
    name="Pen opacity"
    value={value || 1}
    range={opacities}
    onChange={onChange}
    renderPreview={shown => (
      <View style={[styles.sample, {opacity: shown}]}>
        <Svg width={24} height={24}>
          <Polygon points="0,0 24,0 0,24" fill={color || '#F00'} />
          <Polygon points="24,0 24,24 0,24" fill={hexToRgba(color || '#FF0000', 0.6)} />
        </Svg>
      </View>
    )}
  />
);

const styles = StyleSheet.create({sample: {width: 24, height: 24}});
