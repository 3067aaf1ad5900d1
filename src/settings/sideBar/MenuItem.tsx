/*
 * Draws the side bar's entries: a group sets its children apart from what is above, and an entry
 * is a touchable row with a title between an optional icon and badge.
 */
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Text from '@/ui/components/display/Text';
import {palette} from '@/ui/theme/palette';

export const MenuGroup = ({children}: {children: ReactNode}) => (
  <View style={styles.group}>{children}</View>
);

type MenuItemProps = {
  title: string;
  /** Before and after the title. */
  icon?: ReactNode;
  /**
   * May be false, which draws nothing, so a caller can write a condition in place.
   */
  badge?: ReactNode;
  onPress: () => void;
};

export const MenuItem = ({title, icon, badge, onPress}: MenuItemProps) => (
  <Touchable onPress={onPress} style={styles.item} pressedStyle={styles.pressed}>
    {icon}
    <Text numberOfLines={2} style={styles.title}>
      {title}
    </Text>
    {badge}
  </Touchable>
);

/**
 * The left margin belongs to the row, so its bottom line is indented along with the title. The
 * title may shrink, which lets a long one wrap to its two lines and leaves room for the badge.
 */
const styles = StyleSheet.create({
  group: {marginTop: 20},
  item: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginLeft: 20,
    paddingVertical: 12,
    paddingRight: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#000',
  },
  pressed: {backgroundColor: palette.ground},
  title: {flexShrink: 1, fontSize: 16, color: '#000'},
});
