import {put, select} from 'typed-redux-saga';
import {
  disconnectRequest,
  reconnectFailed,
  reconnectRequest,
  reconnectSuccess,
} from '@/core/actions/loginActions';
import {
  reconnectSessionFailed,
  reconnectSessionRequest,
  reconnectSessionSuccess,
} from '@/core/actions/sessionActions';
import {isContentOpenedSelector} from '@/core/selectors/sessionSelectors';
import {putAndWait} from '@/core/store/workflows';

export type OnlineResult =
  {isOnline: true} | {isOnline: false; failure?: ReturnType<typeof reconnectFailed>['payload']};

/** Brings the signed-in user's data up to date, opens the hub and joins the open session again. */
export function* goOnline(): Generator<unknown, OnlineResult, never> {
  const account = yield* putAndWait(
    reconnectRequest({initApp: false}),
    reconnectSuccess,
    reconnectFailed,
  );
  if (reconnectFailed.match(account)) {
    return {isOnline: false, failure: account.payload};
  }
  // Only now: the user may have opened one meanwhile, which found no hub.
  if (yield* select(isContentOpenedSelector)) {
    const session = yield* putAndWait(
      reconnectSessionRequest(),
      reconnectSessionSuccess,
      reconnectSessionFailed,
    );
    if (reconnectSessionFailed.match(session)) {
      // The session has told why. An app that works offline has no live connection either.
      yield* put(disconnectRequest());
      return {isOnline: false};
    }
  }
  return {isOnline: true};
}
