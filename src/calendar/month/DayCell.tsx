import {format} from 'date-fns/format';
import {memo} from 'react';
import {StyleSheet, View} from 'react-native';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Text from '@/ui/components/display/Text';
import {readableOn, toInk} from '@/ui/theme/contrast';
import {palette} from '@/ui/theme/palette';
import {useTheme} from '@/ui/theme/useTheme';

type DayCellProps = {
  /** Midnight at its beginning. */
  time: number;
  isSelected: boolean;
  isToday: boolean;
  /** It belongs to the month before or after. */
  isOutside: boolean;
  /** The colours of its dots, as one text: a cell whose props are the same isn't drawn anew. */
  dots: string;
  onPress: (time: number) => void;
};

export const DOT_SEPARATOR = '|';

/** The larger letters of some phones would push the dots out of the cell. */
const MAX_LETTER_SCALE = 1.2;

export const DayCell = memo(
  ({time, isSelected, isToday, isOutside, dots, onPress}: DayCellProps) => {
    const {primary} = useTheme().colors;
    const colors = dots ? dots.split(DOT_SEPARATOR) : [];
    const ink = isOutside ? palette.disabledText : toInk(primary, 4.5);
    return (
      <Touchable
        role="radio"
        aria-checked={isSelected}
        accessibilityLabel={[
          format(time, 'EEEE, MMMM d'),
          isToday && 'today',
          colors.length > 0 && 'has events',
        ]
          .filter(Boolean)
          .join(', ')}
        onPress={() => onPress(time)}
        style={styles.cell}
      >
        <View
          style={[
            styles.circle,
            isToday && {borderColor: primary},
            isSelected && {backgroundColor: primary},
          ]}
        >
          <Text
            maxFontSizeMultiplier={MAX_LETTER_SCALE}
            style={[
              styles.number,
              isToday && styles.today,
              {color: isSelected ? readableOn(primary) : ink},
            ]}
          >
            {new Date(time).getDate()}
          </Text>
        </View>
        <View style={styles.dots}>
          {colors.map(color => (
            <View key={color} style={[styles.dot, {backgroundColor: color}]} />
          ))}
        </View>
      </Touchable>
    );
  },
);

const styles = StyleSheet.create({
  cell: {width: `${100 / 7}%`, height: 46, alignItems: 'center', justifyContent: 'center', gap: 2},
  circle: {
    width: 32,
    height: 32,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: 'transparent',
    alignItems: 'center',
    justifyContent: 'center',
  },
  number: {fontSize: 16},
  today: {fontWeight: 'bold'},
  dots: {height: 7, flexDirection: 'row', gap: 2},
  // The thin dark edge keeps a light dot visible on white.
  dot: {width: 7, height: 7, borderRadius: 4, borderWidth: 0.5, borderColor: 'rgba(0,0,0,0.25)'},
});
