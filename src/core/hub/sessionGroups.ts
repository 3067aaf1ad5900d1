import {call, delay, put, race, select} from 'typed-redux-saga';
import * as session from '@/core/actions/sessionActions';
import {checkVoipNotificationPermission} from '@/core/permissions/devicePermissions';
import {isOfflineModeSelector} from '@/core/selectors/appSettingsSelectors';
import {contentCallUUIDSelector, contentSelector} from '@/core/selectors/sessionSelectors';
import {signalR} from '@/core/services';
import {calls} from '@/platform/calls';

/**
 * Each session has two groups on the hub: one for everybody who has it open, one for those in its
 * call. A hub that doesn't answer must not hold up the user: a lost connection joins again by itself.
 */
const LONGEST_ANSWER = 5_000;

function* askHub(question: () => Promise<unknown>) {
  yield* race({answer: call(question), isTooLate: delay(LONGEST_ANSWER)});
}

export function* joinContent(contentId: number, userId: number) {
  yield* askHub(() => signalR.joinContent(contentId, userId));
  yield* put(session.joinedContent());
}

/** The phone shows the session's call as one of its own. */
function* showCall(contentId: number) {
  let callId = yield* select(contentCallUUIDSelector);
  if (!callId) {
    callId = crypto.randomUUID();
    const content = yield* select(contentSelector);
    yield* put(session.setContentCallUUID(callId));
    const shownName = content?.name ?? '';
    calls.start({callId, handle: String(contentId), shownName, hasVideo: true});
  }
  calls.activate(callId);
}

export function* joinMedia(contentId: number, userId: number) {
  if (yield* call(checkVoipNotificationPermission)) {
    yield* showCall(contentId);
  }
  yield* askHub(() => signalR.joinMedia(contentId, userId));
  yield* put(session.joinedMedia());
}

export function* leaveMedia(contentId: number, userId: number) {
  const callId = yield* select(contentCallUUIDSelector);
  if (callId) {
    calls.end(callId);
  }
  if (!(yield* select(isOfflineModeSelector))) {
    yield* askHub(() => signalR.leaveMedia(contentId, userId));
  }
  yield* put(session.leftMedia());
}

export function* leaveContent(contentId: number, userId: number) {
  if (!(yield* select(isOfflineModeSelector))) {
    yield* askHub(() => signalR.leaveContent(contentId, userId));
  }
  yield* put(session.leftContent());
}
