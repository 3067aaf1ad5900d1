import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {toInk} from '@/ui/theme/contrast';
import {useTheme} from '@/ui/theme/useTheme';
import Icon from '../display/Icon';
import Text from '../display/Text';
import {DropDown, DropDownItem} from './DropDown';

type DisplayOptionsDropDownProps<Option extends string> = {
  /** Shown as they stand. */
  options: Option[];
  selectedDisplayOption: Option;
  changeDisplayOption: (option: Option) => void;
};

/** Over a list: says what it shows, and switches it. */
export const DisplayOptionsDropDown = <Option extends string>({
  options,
  selectedDisplayOption,
  changeDisplayOption,
}: DisplayOptionsDropDownProps<Option>) => {
  const [isOpen, setIsOpen] = useState(false);
  const color = toInk(useTheme().colors.primary);
  return (
    <DropDown
      onToggle={setIsOpen}
      component={
        <View style={styles.anchor}>
          <Text heading={2} style={{color}}>
            {selectedDisplayOption}
          </Text>
          <Icon
            name={isOpen ? 'keyboard-arrow-up' : 'keyboard-arrow-down'}
            size={24}
            color={color}
          />
        </View>
      }
    >
      {options.map(option => (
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
