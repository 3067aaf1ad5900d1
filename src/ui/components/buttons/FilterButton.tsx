/*
 * Draws a filter icon that tells by its colour, and by its spoken label, whether a filter is set.
 */
import {StyleSheet} from 'react-native';
import {toInk} from '@/ui/theme/contrast';
import {palette} from '@/ui/theme/palette';
import {useTheme} from '@/ui/theme/useTheme';
import Icon from '../display/Icon';
import {Touchable} from './Touchable';

type FilterButtonProps = {
  /** A filter is set. */
  isHighlighted?: boolean;
  onPress?: () => void;
};

export const FilterButton = ({isHighlighted, onPress}: FilterButtonProps) => {
  const {primary} = useTheme().colors;
  // `drawnSize` has to follow the width and height in the styles: at 40, `Touchable` adds (44 -
  // 40) / 2 = 2 on each side and so reaches 44.
  return (
    <Touchable
      onPress={onPress}
      drawnSize={40}
      accessibilityLabel={isHighlighted ? 'Filter, on' : 'Filter'}
      style={filterButtonStyles.container}
    >
      <Icon
        name="filter"
        type="material-community"
        size={26}
        color={isHighlighted ? toInk(primary) : palette.inactive}
      />
    </Touchable>
  );
};

export const filterButtonStyles = StyleSheet.create({
  container: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 5,
  },
});
