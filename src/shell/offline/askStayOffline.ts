import {askUser} from '@/core/helpers/askUser';
import {CONNECTION_RESTORED_ALERT_NAME, STAY_OFFLINE_OR_SYNC_MESSAGE} from './offlineMessages';

/** A network that comes and goes must not pile up alerts: each further call gets the open one's answer. */
let openQuestion: Promise<boolean> | undefined;

/** True: the user goes on offline. False: the waiting work is sent now. */
export const askStayOffline = () => {
  openQuestion ??= askUser({
    title: CONNECTION_RESTORED_ALERT_NAME,
    message: STAY_OFFLINE_OR_SYNC_MESSAGE,
    answers: ['Continue Offline', 'Sync'],
  }).finally(() => {
    openQuestion = undefined;
  });
  return openQuestion;
};
