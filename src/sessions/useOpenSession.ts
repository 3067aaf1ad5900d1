import {useCallback} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {openSession as openSessionAction} from '@/core/actions/sessionActions';
import {isOfflineModeSelector} from '@/core/selectors/appSettingsSelectors';
import {contentSelector, isInitedSelector} from '@/core/selectors/sessionSelectors';
import {useAppStore} from '@/core/store/hooks';
import type {RootState} from '@/core/store/rootReducer';
import {showAlert} from '@/platform/alert';
import {CONTENT_ERROR_MESSAGE_OFFLINE} from '@/session/sessionMessages';
import {useOffline} from '@/ui/hooks/useOffline';
import {showLockedSessionAlert} from './lockedSessionAlert';
import {type SessionListEntry, SessionStatus} from './state/sessionListRecords';
import {activateContentRequest} from './state/sessionsActions';
import {isActivatingSelector} from './state/sessionsSelectors';

const REACTIVATE_MESSAGE = 'Would you like to reactivate?';
const ASK_ADMIN_MESSAGE =
  'You need permission from the admin to activate a session. Please click Continue to proceed, or Cancel';

/** Without a network only the session that is on the phone can be opened. */
const isWithinReach = (state: RootState, sessionId: number) =>
  !isOfflineModeSelector(state) ||
  (isInitedSelector(state) && contentSelector(state)?.contentId === sessionId);

/** What a tap on a session does: it opens, or the user learns why it can't and what to do. */
export const useOpenSession = () => {
  const store = useAppStore();
  const {skipInOffline} = useOffline();

  const openSession = useCallback(
    (session: SessionListEntry) => {
      const {id, description} = session;
      if (isActivatingSelector(id)(store.getState())) {
        return;
      }

      const offerActivation = (message: string) =>
        showAlert('The time has expired.', message, [
          {text: 'Cancel'},
          {
            text: 'Continue',
            onPress: () =>
              skipInOffline(() => store.dispatch(activateContentRequest({sessionId: id}))),
          },
        ]);

      switch (session.status) {
        case SessionStatus.NOT_ACTIVE:
        case SessionStatus.EXPIRED_FREE:
          return offerActivation(REACTIVATE_MESSAGE);
        case SessionStatus.EXPIRED_REQUIRED_ADMIN:
          return offerActivation(`${REACTIVATE_MESSAGE} ${ASK_ADMIN_MESSAGE}`);
        case SessionStatus.PENDING:
          return showAlert(
            'Request to activate has been already sent.',
            "Please wait for Admin's resolution",
            [{text: 'Cancel'}],
          );
        case SessionStatus.GUEST_EXPIRED:
          return showLockedSessionAlert(description, session.owner.name);
        default:
          store.dispatch(
            isWithinReach(store.getState(), id)
              ? openSessionAction({contentId: id, contentName: description})
              : addNotification({text: CONTENT_ERROR_MESSAGE_OFFLINE}),
          );
      }
    },
    [skipInOffline, store],
  );

  return {openSession};
};
