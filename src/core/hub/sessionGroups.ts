import {call, delay, put, race, select} from 'typed-redux-saga';
import * as session from '@/core/actions/sessionActions';
import {isOfflineModeSelector} from '@/core/selectors/appSettingsSelectors';
import {signalR} from '@/core/services';

/**
 * Each session has two groups on the hub: one for everybody who has it open, and the call's own. A hub
 * that doesn't answer must not hold up the user: `reconnectHandler` joins again after a lost connection.
 */
const LONGEST_ANSWER = 5_000;

export function* askHub(question: () => Promise<unknown>) {
  yield* race({answer: call(question), isTooLate: delay(LONGEST_ANSWER)});
}

export function* joinContent(contentId: number, userId: number) {
  yield* askHub(() => signalR.joinContent(contentId, userId));
  yield* put(session.joinedContent());
}

export function* leaveContent(contentId: number, userId: number) {
  if (!(yield* select(isOfflineModeSelector))) {
    yield* askHub(() => signalR.leaveContent(contentId, userId));
  }
  yield* put(session.leftContent());
}
