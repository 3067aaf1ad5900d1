/*
 * Draws a row of an icon, a second-level heading and then the children. The title is held to one
 * line and may shrink, so a long one is cut short before it pushes the children out.
 */
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import {palette} from '@/ui/theme/palette';

type ListTitleProps = {
  iconName: string;
  title: string;
  /** Behind the title. */
  children?: ReactNode;
};

/** The line above a part of a list. */
export const ListTitle = ({iconName, title, children}: ListTitleProps) => (
  <View style={styles.line}>
    <Icon name={iconName} size={24} color={palette.inactive} />
    <Text heading={2} numberOfLines={1} style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
);

/**
 * 48 is a minimum, so the row can still grow with enlarged text.
 */
const styles = StyleSheet.create({
  line: {flexShrink: 1, minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 12},
  title: {flexShrink: 1},
});
