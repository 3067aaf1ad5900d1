import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {palette} from '@/ui/theme/palette';
import Icon from './Icon';
import Text from './Text';

type AnswerItemTextProps = {
  icon: string;
  /** Nothing is cut off. */
  isWhole?: boolean;
  children?: ReactNode;
};

/** One line of what a row tells of an answer or a page. */
export const AnswerItemText = ({icon, isWhole, children}: AnswerItemTextProps) => (
  <View style={[styles.line, isWhole && styles.long]}>
    <Icon type="material-community" name={icon} size={18} color={palette.strongText} />
    <Text numberOfLines={isWhole ? undefined : 2} style={styles.text}>
      {children}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  line: {flexDirection: 'row', gap: 6, paddingVertical: 2},
  // The icon stands by the first words.
  long: {alignItems: 'flex-start'},
  text: {flex: 1, fontSize: 14, color: palette.strongText},
});
