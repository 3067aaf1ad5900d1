/*
 * Draws one tab with its icon and name in a shared colour: the theme's primary one if selected,
 * otherwise the inactive one. The parent owns the selection and changes it in onPress. The flex of
 * 1 gives the tabs of a row equal widths.
 */
import {StyleSheet} from 'react-native';
import {palette} from '@/ui/theme/palette';
import {useTheme} from '@/ui/theme/useTheme';
import {Touchable} from '../components/buttons/Touchable';
import Icon from '../components/display/Icon';
import Text from '../components/display/Text';

type TabButtonProps = {name: string; icon: string; isSelected: boolean; onPress: () => void};

export const TabButton = ({name, icon, isSelected, onPress}: TabButtonProps) => {
  const {primary} = useTheme().colors;
  const color = isSelected ? primary : palette.inactive;
  return (
    <Touchable role="tab" aria-selected={isSelected} onPress={onPress} style={styles.tab}>
      <Icon type="material-community" name={icon} size={24} color={color} />
      <Text style={{color}}>{name}</Text>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  tab: {flex: 1, minHeight: 56, alignItems: 'center', justifyContent: 'center'},
});
