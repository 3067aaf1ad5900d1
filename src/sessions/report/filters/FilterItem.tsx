/*
 * Draws one choice of a radio group as a box with either an icon or its title. It holds no state:
 * the parent says which box is selected and reacts to the press.
 */
import {StyleSheet} from 'react-native';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import {readableOn} from '@/ui/theme/contrast';
import {palette} from '@/ui/theme/palette';
import {useTheme} from '@/ui/theme/useTheme';

type FilterItemProps = {
  /**
   * Serves as the accessibility label too, so a box that shows just an icon still has a name for
   * screen readers.
   */
  title: string;
  /** Shown in place of the title. */
  iconName?: string;
  isSelected: boolean;
  onPress: () => void;
};

/** One of several boxes, of which one is chosen. */
export const FilterItem = ({title, iconName, isSelected, onPress}: FilterItemProps) => {
  const {primary} = useTheme().colors;
  // A selected box is filled with the primary colour, so its text or icon takes a colour derived
  // from that one; the others keep the strong text colour.
  const color = isSelected ? readableOn(primary) : palette.strongText;
  return (
    <Touchable
      role="radio"
      aria-checked={isSelected}
      accessibilityLabel={title}
      onPress={onPress}
      style={[styles.box, isSelected && {backgroundColor: primary}]}
    >
      {iconName ? (
        <Icon type="material-community" name={iconName} size={20} color={color} />
      ) : (
        <Text style={[styles.title, {color}]}>{title}</Text>
      )}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  box: {
    minWidth: 100,
    minHeight: 50,
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRightWidth: 1,
    borderRightColor: palette.line,
  },
  title: {fontSize: 16},
});
