import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {palette} from '@/ui/theme/palette';
import Icon from './Icon';
import Text from './Text';

/** One line of what a row tells of an answer or a page. */
export const AnswerItemText = ({icon, children}: {icon: string; children?: ReactNode}) => (
  <View style={styles.line}>
    <Icon type="material-community" name={icon} size={18} color={palette.strongText} />
    <Text numberOfLines={2} style={styles.text}>
      {children}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  line: {flexDirection: 'row', gap: 6, paddingVertical: 2},
  text: {flex: 1, fontSize: 14, color: palette.strongText},
});
