import {take} from 'typed-redux-saga';
import {disconnect, resetAppData} from '@/core/actions/appActions';
import {cancelSynchronization, stopSynchronization} from '@/core/actions/queueActions';

/**
 * Waits for what ends a run where it stands: the user's word, a lost network, and the end of the
 * sign-in, as the rest must not go up in the name of the next user.
 */
export function* catchCloseQueue() {
  return yield* take([cancelSynchronization, stopSynchronization, disconnect, resetAppData]);
}
