import {useMemo} from 'react';
import {updateUser} from '@/core/actions/loginActions';
import {apiFetch} from '@/core/api/apiFetch';
import {error} from '@/core/logging/log';
import type {CurrentUser} from '@/core/records/currentUser';
import {userSelector} from '@/core/selectors/userSelectors';
import {useAppStore} from '@/core/store/hooks';
import {usersRequests} from '@/users/usersRequests';

const withChatNotifications = (user: CurrentUser, isOn: boolean): CurrentUser => ({
  ...user,
  NotificationsSettings: {ChatNotificationsEnabled: isOn},
});

/**
 * Moves at once and tells the service. When that fails, this one setting goes back to what the
 * service has; whatever else has changed about the user meanwhile stays.
 */
export const useChatNotificationsSwitch = () => {
  const store = useAppStore();
  return useMemo(() => {
    let calls = 0;
    let savedValue = false;
    return async (isOn: boolean) => {
      const user = userSelector(store.getState());
      if (!user) {
        return;
      }
      if (calls === 0) {
        savedValue = Boolean(user.NotificationsSettings?.ChatNotificationsEnabled);
      }
      const changed = withChatNotifications(user, isOn);
      store.dispatch(updateUser(changed));
      calls += 1;
      try {
        await apiFetch({data: usersRequests.setUserSettingsRequest(changed)});
        savedValue = isOn;
      } catch (thrown) {
        error(`The chat notifications can't be changed: ${thrown}`);
      }
      calls -= 1;
      const latest = userSelector(store.getState());
      const isShownAsSaved = latest?.NotificationsSettings?.ChatNotificationsEnabled === savedValue;
      // A quick finger may have flipped the switch again: the last answer decides.
      if (calls === 0 && latest?.Id === user.Id && !isShownAsSaved) {
        store.dispatch(updateUser(withChatNotifications(latest, savedValue)));
      }
    };
  }, [store]);
};
