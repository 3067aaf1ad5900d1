import {StyleSheet, View} from 'react-native';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import {DropDown, DropDownItem} from '@/ui/components/dropDownMenu';
import {toInk} from '@/ui/theme/contrast';
import {useTheme} from '@/ui/theme/useTheme';
import {SessionsDisplayOptions} from './displayOptions';

type DisplayOptionsDropDownComponentProps = {
  selectedDisplayOption: SessionsDisplayOptions;
  changeDisplayOption: (option: SessionsDisplayOptions) => void;
  isDropDownOpen: boolean;
  changeIsDropDownOpen: (isOpen: boolean) => void;
};

export const DisplayOptionsDropDownComponent = ({
  selectedDisplayOption,
  changeDisplayOption,
  isDropDownOpen,
  changeIsDropDownOpen,
}: DisplayOptionsDropDownComponentProps) => {
  const color = toInk(useTheme().colors.primary);
  return (
    <DropDown
      onToggle={changeIsDropDownOpen}
      component={
        <View style={styles.anchor}>
          <Text heading={2} style={{color}}>
            {selectedDisplayOption}
          </Text>
          <Icon
            name={isDropDownOpen ? 'keyboard-arrow-up' : 'keyboard-arrow-down'}
            size={24}
            color={color}
          />
        </View>
      }
    >
      {Object.values(SessionsDisplayOptions).map(option => (
        <DropDownItem key={option} onPress={() => changeDisplayOption(option)}>
          <Text style={styles.option}>{option}</Text>
        </DropDownItem>
      ))}
    </DropDown>
  );
};

const styles = StyleSheet.create({
  anchor: {flexDirection: 'row', alignItems: 'center', gap: 4},
  option: {fontSize: 16},
});
