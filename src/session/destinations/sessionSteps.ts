import {race, take} from 'typed-redux-saga';
import {logout} from '@/core/actions/loginActions';
import {
  closeSessionRequest,
  closeSessionSuccess,
  initSessionFailed,
  initSessionSuccess,
  openSession,
} from '@/core/actions/sessionActions';
import {putAndWait} from '@/core/store/workflows';

/**
 * Makes way for another session, also while one is just opening or closing: until then its `openSession`
 * would be dropped. It opens on the same screen, so the user doesn't see those between them.
 */
export function* closeSession() {
  yield* putAndWait(closeSessionRequest({skipRedirect: true}), closeSessionSuccess);
}

/**
 * True: the session is open. False: it can't be opened. Undefined: it was closed while it opened, or a new
 * privacy policy shows in its place.
 */
export function* openSessionAndWait(contentId: number) {
  const {answer} = yield* race({
    // First: a close also tells that the opening has failed.
    isOvertaken: take([closeSessionRequest, logout]),
    answer: putAndWait(openSession({contentId}), initSessionSuccess, initSessionFailed),
  });
  const isPolicyNew = initSessionFailed.match(answer) && answer.payload.isRequiredPrivacyPolicy;
  return answer && !isPolicyNew ? initSessionSuccess.match(answer) : undefined;
}
