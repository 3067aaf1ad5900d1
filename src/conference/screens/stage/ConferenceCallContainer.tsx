import {useIsFocused} from '@react-navigation/native';
import {useRef, useState} from 'react';
import {StyleSheet, View, type ViewStyle} from 'react-native';
import {jitsiLargeVideoSelector} from '@/core/selectors/conferenceSelectors';
import {onlinePaticipantUsersSelector} from '@/core/selectors/usersSelectors';
import {useAppSelector} from '@/core/store/hooks';
import type {RootState} from '@/core/store/rootReducer';
import {appInfo} from '@/platform/appInfo';
import {ConferenceActionBarContainer} from '../actionBar/ConferenceActionBarContainer';
import {Button} from '../Button';
import {ParticipantGridContainer} from '../grid/ParticipantGridContainer';
import {ConferenceHeaderContainer} from '../header/ConferenceHeaderContainer';
import {ParticipantListContainer} from '../list/ParticipantListContainer';
import {ParticipantMenuContainer} from '../menu/ParticipantMenuContainer';
import type {SheetHandle} from '../sheet/useSheet';
import {ParticipantLargeVideo} from './ParticipantLargeVideo';
import {SideBar} from './SideBar';

const list = <ParticipantListContainer />;

/** The participant chosen to be large, unless they have left the call. */
const selectedUserSelector = (state: RootState) => {
  const {participantId: largeId} = jitsiLargeVideoSelector(state);
  return onlinePaticipantUsersSelector(state).find(({participantId}) => participantId === largeId)
    ?.user;
};

/** Everybody in the call, or one of them large, and around it what the call is steered with. */
export const ConferenceCallContainer = () => {
  const [isFullScreen, setIsFullScreen] = useState(false);
  const sheet = useRef<SheetHandle>(null);
  const openList = useRef(() => sheet.current?.open()).current;
  const user = useAppSelector(selectedUserSelector);
  const {participantId} = useAppSelector(jitsiLargeVideoSelector);
  if (isFullScreen && !user) {
    setIsFullScreen(false);
  }
  const isHeaderVisible = !isFullScreen;
  // Live pictures cost strength also where nobody sees them.
  const isFocused = useIsFocused();
  const picture = user ? (
    <ParticipantLargeVideo user={user} />
  ) : (
    <ParticipantGridContainer onRestParticipantsPress={openList} />
  );
  return (
    <View style={styles.stage}>
      {isFocused && picture}
      <ConferenceHeaderContainer isVisible={isHeaderVisible} user={user} />
      {user && (
        <SideBar isVisible={isHeaderVisible}>
          <ParticipantMenuContainer key={user.Id} user={user} participantId={participantId} />
          <Button
            icon={isFullScreen ? 'fullscreen-exit' : 'fullscreen'}
            accessibilityLabel={isFullScreen ? 'Leave full screen' : 'Full screen'}
            onPress={() => setIsFullScreen(!isFullScreen)}
          />
        </SideBar>
      )}
      <ConferenceActionBarContainer ref={sheet} isVisible={isHeaderVisible}>
        {list}
      </ConferenceActionBarContainer>
    </View>
  );
};

// A browser would scroll to what waits below the edge when that gets the keyboard's focus.
const overflow = (appInfo.system === 'web' ? 'clip' : 'hidden') as ViewStyle['overflow'];

const styles = StyleSheet.create({stage: {flex: 1, overflow, backgroundColor: '#333'}});
