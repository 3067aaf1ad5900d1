import {useRef} from 'react';
import {ScrollView, type ScrollViewInstance, StyleSheet} from 'react-native';
import {Touchable} from '@/ui/components/buttons/Touchable';
import {DRAWING_COLORS} from './penColors';

type ColorListProps = {value: string; onChange: (color: string) => void};

export const ColorList = ({value, onChange}: ColorListProps) => {
  const list = useRef<ScrollViewInstance>(null);
  /** The pen's own colour may be one of the last. */
  const showChosen = () => {
    const index = DRAWING_COLORS.findIndex(({color}) => color === value);
    list.current?.scrollTo({x: (index - 2) * SWATCH_PLACE, animated: false});
  };
  return (
    <ScrollView
      ref={list}
      // Once: the colours are the same all the time.
      onContentSizeChange={showChosen}
      horizontal
      showsHorizontalScrollIndicator={false}
      role="radiogroup"
      aria-label="Pen colour"
    >
      {DRAWING_COLORS.map(({color, name}) => (
        <Touchable
          key={color}
          role="radio"
          aria-checked={color === value}
          accessibilityLabel={name}
          onPress={() => color !== value && onChange(color)}
          style={[styles.swatch, {backgroundColor: color}, color === value && styles.chosen]}
        />
      ))}
    </ScrollView>
  );
};

const SWATCH_SIZE = 40;
const SWATCH_MARGIN = 2;
const SWATCH_PLACE = SWATCH_SIZE + 2 * SWATCH_MARGIN;

const styles = StyleSheet.create({
  swatch: {
    width: SWATCH_SIZE,
    height: SWATCH_SIZE,
    margin: SWATCH_MARGIN,
    borderRadius: SWATCH_SIZE / 2,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: '#333',
    boxShadow: '0 1px 2px rgba(0, 0, 0, 0.3)',
  },
  chosen: {borderWidth: 3, borderColor: '#007AFF'},
});
