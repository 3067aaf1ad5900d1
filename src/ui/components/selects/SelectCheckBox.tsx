import {StyleSheet, View} from 'react-native';
import {useTheme} from '@/ui/theme/useTheme';
import Icon from '../display/Icon';
import Text from '../display/Text';
import {getTextStyle, type SelectTextProps} from './SelectText';

/** The content of a row that is chosen among others. */
export const SelectCheckBox = ({isSelected, children}: SelectTextProps) => {
  const textStyle = getTextStyle(isSelected, useTheme());
  return (
    <View style={styles.row}>
      <Icon
        type="material-community"
        name={isSelected ? 'checkbox-marked' : 'checkbox-blank-outline'}
        size={20}
        color={textStyle.color}
      />
      <Text style={[textStyle, styles.text]}>{children}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  row: {flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 5},
  text: {flexShrink: 1},
});
