import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {palette} from '@/ui/theme/palette';
import {useInsets} from '@/ui/theme/useInsets';
import Text from '../display/Text';
import {BaseListItem} from './BaseListItem';

/** Left free above a high sheet, for the press that closes it. */
const BACKDROP_STRIP = 44;

/** The height of what stays free above the panel. */
export const useStripAbove = () => useInsets().top + BACKDROP_STRIP;

type SheetPanelProps = {children?: ReactNode; maxWidth: number; style?: StyleProp<ViewStyle>};

/** The white panel of a sheet; it stands on the window's bottom edge. */
export const SheetPanel = ({children, maxWidth, style}: SheetPanelProps) => {
  const {bottom} = useInsets();
  const room = {maxWidth, marginTop: useStripAbove(), paddingBottom: bottom};
  return <View style={[styles.panel, room, style]}>{children}</View>;
};

export const SheetTitle = ({title}: {title: string}) => (
  <BaseListItem bottomDivider>
    <Text role="heading" numberOfLines={3} style={styles.title}>
      {title}
    </Text>
  </BaseListItem>
);

const styles = StyleSheet.create({
  panel: {
    width: '100%',
    flexShrink: 1,
    overflow: 'hidden',
    // A swipe with a mouse must not become a selection of text.
    userSelect: 'none',
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: palette.surface,
  },
  title: {flexShrink: 1, fontSize: 17, fontWeight: 'bold', color: palette.strongText},
});
