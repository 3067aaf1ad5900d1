import {StyleSheet, View} from 'react-native';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Text from '@/ui/components/display/Text';
import {readableOn, toInk} from '@/ui/theme/contrast';
import {useTheme} from '@/ui/theme/useTheme';
import {ChartZoomLevel} from './chartData';

type ZoomLevelsProps = {selected: ChartZoomLevel; onSelect: (level: ChartZoomLevel) => void};

/** A press on the level that is chosen already leads back to the latest measurement. */
export const ZoomLevels = ({selected, onSelect}: ZoomLevelsProps) => {
  const {primary} = useTheme().colors;
  const ink = toInk(primary);
  return (
    <View role="radiogroup" aria-label="Shown time" style={[styles.row, {borderColor: ink}]}>
      {Object.entries(ChartZoomLevel).map(([name, level]) => {
        const isSelected = level === selected;
        return (
          <Touchable
            key={name}
            role="radio"
            aria-checked={isSelected}
            accessibilityLabel={name}
            onPress={() => onSelect(level)}
            style={[styles.level, isSelected && {backgroundColor: primary}]}
          >
            <Text style={{color: isSelected ? readableOn(primary) : ink}}>{name}</Text>
          </Touchable>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    marginHorizontal: 16,
    marginVertical: 8,
    borderWidth: 1,
    borderRadius: 8,
    overflow: 'hidden',
  },
  level: {flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center'},
});
