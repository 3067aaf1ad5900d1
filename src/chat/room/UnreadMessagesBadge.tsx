import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import Text from '@/ui/components/display/Text';
import {readableOn} from '@/ui/theme/contrast';
import {useTheme} from '@/ui/theme/useTheme';
import {useUnreadMessageCount} from '../useUnreadMessageCount';

type UnreadMessagesBadgeProps = {chatRoomId: number; style?: StyleProp<ViewStyle>};

export const UnreadMessagesBadge = ({chatRoomId, style}: UnreadMessagesBadgeProps) => {
  const {primary} = useTheme().colors;
  const count = useUnreadMessageCount(chatRoomId);
  return count ? (
    <View style={[styles.badge, {backgroundColor: primary}, style]}>
      <Text style={[styles.count, {color: readableOn(primary)}]} allowFontScaling={false}>
        {count}
      </Text>
    </View>
  ) : null;
};

const styles = StyleSheet.create({
  badge: {
    minWidth: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 5,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: '#fff',
  },
  count: {fontSize: 12, lineHeight: 16},
});
