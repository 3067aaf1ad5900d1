import {StyleSheet} from 'react-native';
import {toInk} from '@/ui/theme/contrast';
import {useTheme} from '@/ui/theme/useTheme';
import Icon from '../display/Icon';

type TitleAddButtonProps = {onPress: () => void; accessibilityLabel: string};

/** The plus at the end of a list's title line: adds to what stands below. */
export const TitleAddButton = (props: TitleAddButtonProps) => {
  const {primary} = useTheme().colors;
  return (
    <Icon
      type="material-community"
      name="plus"
      size={28}
      color={toInk(primary)}
      containerStyle={styles.button}
      {...props}
    />
  );
};

const styles = StyleSheet.create({
  // The glyph ends where the list does, the place to press goes beyond it.
  button: {width: 44, height: 44, marginLeft: 'auto', marginRight: -10},
});
