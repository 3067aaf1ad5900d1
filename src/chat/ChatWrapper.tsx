import {StyleSheet, View} from 'react-native';
import {routes} from '@/core/navigation/routes';
import {SessionHeader} from '@/ui/components/headers';
import {GiveWayToKeyboard} from '@/ui/components/layout/GiveWayToKeyboard';
import {AndroidBackMode, useAndroidBackButton} from '@/ui/hooks/useAndroidBackButton';
import {palette} from '@/ui/theme/palette';
import {GoToCallButtonContainer} from '@/users/GoToCallButtonContainer';
import {SelectedChatRoom} from './room/ChatRoomContainer';
import {ChatRoomListContainer} from './room/ChatRoomListContainer';

/** The chat of the open session. */
const ChatWrapper = () => {
  useAndroidBackButton({route: routes.SessionCall, mode: AndroidBackMode.InCall});
  return (
    <View style={styles.screen}>
      <SessionHeader
        title="Chat"
        rightComponent={<GoToCallButtonContainer />}
        blockGoBackDuringCall
      />
      <GiveWayToKeyboard>
        <ChatRoomListContainer />
      </GiveWayToKeyboard>
      <SelectedChatRoom />
    </View>
  );
};

export default ChatWrapper;

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: palette.surface}});
