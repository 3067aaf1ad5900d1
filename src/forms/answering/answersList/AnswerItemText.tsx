import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';

type AnswerItemTextProps = {
  /** Of the community set. */
  icon: string;
  children?: ReactNode;
};

/** One line of an answer: what kind of thing it tells, and the thing. */
export const AnswerItemText = ({icon, children}: AnswerItemTextProps) => (
  <View style={styles.line}>
    <Icon name={icon} type="material-community" size={18} color="#000" />
    <Text numberOfLines={2} style={styles.text}>
      {children}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  line: {flexDirection: 'row', gap: 8},
  text: {flex: 1, fontSize: 14, color: '#000'},
});
