import {ScrollView, StyleSheet} from 'react-native';
import {Touchable} from '@/ui/components/buttons/Touchable';
import {DRAWING_COLORS} from './penColors';

type ColorListProps = {value: string; onChange: (color: string) => void};

export const ColorList = ({value, onChange}: ColorListProps) => (
  <ScrollView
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

const styles = StyleSheet.create({
  swatch: {
    width: 40,
    height: 40,
    margin: 2,
    borderRadius: 20,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: '#333',
    boxShadow: '0 1px 2px rgba(0, 0, 0, 0.3)',
  },
  chosen: {borderWidth: 3, borderColor: '#007AFF'},
});
