import {StyleSheet, View} from 'react-native';
import {userSessionPermissionSelector} from '@/core/permissions/permissionChecks';
import {SessionPermission} from '@/core/permissions/permissionCodes';
import {isAlertOwnerAvailableSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {AlertHostButton} from '@/ui/components/buttons';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import {readableOn} from '@/ui/theme/contrast';
import {useTheme} from '@/ui/theme/useTheme';
import type {ExtendedChatRoom} from '../state/chatRoom';
import {Translator} from '../translation/Translator';

type ChatRoomLabelProps = {
  chatRoom: ExtendedChatRoom;
  isAlertHostVisible: boolean;
  backgroundColor: string;
};

const PRIVATE_COLOR = '#D32F2F';

const ChatRoomLabel = ({chatRoom, isAlertHostVisible, backgroundColor}: ChatRoomLabelProps) => {
  const {isPrivate, name} = chatRoom;
  const ground = isPrivate ? PRIVATE_COLOR : backgroundColor;
  const color = readableOn(ground);
  return (
    <View style={styles.bar}>
      <View style={styles.room}>
        <View style={[styles.pill, {backgroundColor: ground}]}>
          <Icon
            type="material-community"
            name={isPrivate ? 'lock' : 'account-multiple'}
            size={20}
            color={color}
          />
          <Text numberOfLines={1} style={[styles.name, {color}]}>
            {name}
          </Text>
        </View>
      </View>
      {isAlertHostVisible && <AlertHostButton />}
      <Translator />
    </View>
  );
};

/** Says who reads what is written here. */
export const ChatRoomLabelContainer = ({chatRoom}: {chatRoom: ExtendedChatRoom}) => {
  const {primary} = useTheme().colors;
  const isAvailable = useAppSelector(isAlertOwnerAvailableSelector);
  const mayAlert = useAppSelector(userSessionPermissionSelector(SessionPermission.AlertHost));
  return (
    <ChatRoomLabel
      chatRoom={chatRoom}
      isAlertHostVisible={Boolean(isAvailable && mayAlert)}
      backgroundColor={primary}
    />
  );
};

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 5,
    paddingHorizontal: 10,
    borderTopWidth: 2 * StyleSheet.hairlineWidth,
    borderTopColor: '#D9D5DC',
  },
  room: {flex: 1, flexDirection: 'row'},
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 30,
    maxWidth: '100%',
    paddingHorizontal: 10,
    borderRadius: 15,
  },
  name: {flexShrink: 1, fontSize: 14},
});
