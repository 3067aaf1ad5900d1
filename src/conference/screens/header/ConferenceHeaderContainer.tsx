import {memo} from 'react';
import {StyleSheet} from 'react-native';
import {jitsiResetLargeVideo} from '@/core/actions/conferenceActions';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import type {ContentUser} from '@/core/records/contentUser';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {
  isJitsiConferenceInitedSelector,
  recordedUserSelector,
} from '@/core/selectors/conferenceSelectors';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import Text from '@/ui/components/display/Text';
import {PresenterIndicator} from '@/users/indicators/participantMarks';
import {RecordingTimer} from '@/users/recording/RecordingTimer';
import {isPresenterSelector} from '../../isPresenterSelector';
import {Button} from '../Button';
import {Header} from './Header';

type ConferenceHeaderProps = {
  isVisible: boolean;
  /** Who is shown large; nobody while the grid shows. */
  user?: ContentUser;
};

/** Says whom the stage shows, and leads away from it without leaving the call. */
export const ConferenceHeaderContainer = memo(({isVisible, user}: ConferenceHeaderProps) => {
  const dispatch = useAppDispatch();
  const sessionName = useAppSelector(state => contentSelector(state)?.name);
  const isPresenter = useAppSelector(isPresenterSelector(user?.Id));
  const isRecorded = useAppSelector(state => Boolean(user && recordedUserSelector(user.Id)(state)));
  const isInConference = useAppSelector(isJitsiConferenceInitedSelector);
  const {isChatEnabled} = useAppSelector(tenantSettingsSelector);
  return (
    <Header
      isVisible={isVisible}
      title={user?.Name || sessionName}
      titleIcon={isPresenter && <PresenterIndicator />}
      subtitle={
        isInConference ? (
          isRecorded && <RecordingTimer />
        ) : (
          // Over a poor network the way to the others takes its time.
          <Text style={styles.state}>Connecting...</Text>
        )
      }
      leftComponent={
        <Button
          icon="chevron-left"
          accessibilityLabel="Back to the session"
          onPress={() => navigateToRoute(routes.SessionTabs)}
        />
      }
      rightComponent={
        user ? (
          <Button
            icon="view-grid"
            accessibilityLabel="Show everybody"
            mode="dark"
            onPress={() => dispatch(jitsiResetLargeVideo())}
          />
        ) : (
          isChatEnabled && (
            <Button
              icon="message-text"
              accessibilityLabel="Chat"
              mode="dark"
              onPress={() => navigateToRoute(routes.SessionTabs, {screen: routes.Chat})}
            />
          )
        )
      }
    />
  );
});

const styles = StyleSheet.create({state: {fontSize: 12, color: '#fff'}});
