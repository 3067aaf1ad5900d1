import {StyleSheet, View} from 'react-native';
import Text from '@/ui/components/display/Text';
import {palette} from '@/ui/theme/palette';

const RULE_COLOR = '#D9D5DC';

export const MessageSeparator = ({title, color}: {title: string; color?: string}) => {
  const rule = [styles.rule, {backgroundColor: color ?? RULE_COLOR}];
  return (
    <View style={styles.row}>
      <View style={rule} />
      <Text style={[styles.title, color !== undefined && {color}]}>{title}</Text>
      <View style={rule} />
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 15,
    marginBottom: 5,
    marginHorizontal: 5,
  },
  rule: {flex: 1, height: 2 * StyleSheet.hairlineWidth},
  title: {marginHorizontal: 10, fontSize: 11, color: palette.inactive},
});
