/*
 * Draws a pressable card with a title and, where one is given, a subtitle below it.
 */
import {StyleSheet} from 'react-native';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Text from '@/ui/components/display/Text';

type MenuItemProps = {title: string; subtitle?: string; onPress: () => void};

export const MenuItem = ({title, subtitle, onPress}: MenuItemProps) => (
  <Touchable onPress={onPress} style={styles.card}>
    <Text heading={3}>{title}</Text>
    {subtitle && <Text>{subtitle}</Text>}
  </Touchable>
);

/**
 * The card fills a narrow parent and stops at 450: in one 600 wide it leaves 75 on either side.
 * The height is only a minimum, so a long subtitle makes the card grow.
 */
const styles = StyleSheet.create({
  card: {
    width: '100%',
    maxWidth: 450,
    minHeight: 56,
    alignSelf: 'center',
    justifyContent: 'center',
    gap: 6,
    padding: 14,
    borderRadius: 4,
    backgroundColor: '#F7F7F7',
  },
});
