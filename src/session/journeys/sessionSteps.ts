import {type Action, isAnyOf} from '@reduxjs/toolkit';
import {delay, race, take} from 'typed-redux-saga';
import {logout} from '@/core/actions/loginActions';
import {
  acceptSession,
  acceptSessionByContentId,
  closeSessionRequest,
  closeSessionSuccess,
  initSessionFailed,
  initSessionSuccess,
  openSession,
} from '@/core/actions/sessionActions';
import {contentSelector, isContentOpenedSelector} from '@/core/selectors/sessionSelectors';
import type {RootState} from '@/core/store/rootReducer';
import {putAndWait} from '@/core/store/workflows';

/** A session that doesn't answer must not hold back what the user asks for next. */
const LONGEST_CLOSE = 5_000;
const LONGEST_OPENING = 60_000;

export const openSessionIdSelector = (state: RootState) =>
  isContentOpenedSelector(state) ? contentSelector(state)?.contentId : undefined;

/** The next session opens from here, so the user doesn't see the screens between them. */
export function* leaveSession() {
  yield* race({
    isClosed: putAndWait(closeSessionRequest({skipRedirect: true}), closeSessionSuccess),
    isTooLate: delay(LONGEST_CLOSE),
  });
}

const isOpening = isAnyOf(openSession, acceptSession, acceptSessionByContentId, logout);

/** True: the session is open. False: it can't be opened. Undefined: nobody waits for it any more. */
export function* openSessionAndWait(contentId: number) {
  const isOther = (action: Action) =>
    isOpening(action) && !(openSession.match(action) && action.payload.contentId === contentId);
  const {answer} = yield* race({
    answer: putAndWait(openSession({contentId}), initSessionSuccess, initSessionFailed),
    isOvertaken: take(isOther),
    isTooLate: delay(LONGEST_OPENING),
  });
  return answer && initSessionSuccess.match(answer);
}
