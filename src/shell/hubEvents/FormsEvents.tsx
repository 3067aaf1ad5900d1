import {HubEvents} from '@/core/hub/HubEvents';
import {signalrEvents} from '@/core/hub/signalrEvents';
import {useSignalr} from '@/core/hub/useSignalr';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppStore} from '@/core/store/hooks';
import {formsEventTable} from '@/forms/formsEventTable';
import {useCustomNotification} from '../notices/CustomNotificationProvider';

type InfoMessage = {infoMessage: string; userId: number};

export const FormsEvents = () => {
  const store = useAppStore();
  const notify = useCustomNotification();
  useSignalr(
    signalrEvents.onShowInfoMessage,
    ({infoMessage, userId}: InfoMessage) => {
      // The service tells everybody; only one is meant.
      if (userId === currentUserIdSelector(store.getState())) {
        notify(infoMessage);
      }
    },
    [store, notify],
  );
  return <HubEvents table={formsEventTable} />;
};
