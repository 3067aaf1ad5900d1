import {all, call, delay, put, race, select, take, takeLatest} from 'typed-redux-saga';
import {joinMedia} from '@/conference/engine/mediaGroup';
import {
  disconnect,
  setOnlineModeFailed,
  setOnlineModeSuccess,
  signalRConnectSuccess,
  signalRReconnected,
} from '@/core/actions/appActions';
import {addNotification} from '@/core/actions/noticeActions';
import * as session from '@/core/actions/sessionActions';
import {createPauses} from '@/core/api/pauses';
import {timeLimits} from '@/core/api/timeLimits';
import {joinContent} from '@/core/hub/sessionGroups';
import {CALL_ENDED_MESSAGE} from '@/core/messages';
import {
  contentSelector,
  isContentOpenedSelector,
  isInitedSelector,
  isJoinedContentSelector,
  isJoinedMediaSelector,
  isStartedContentSelector,
  presenterIdSelector,
} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {askService} from '@/core/store/askService';
import {guarded} from '@/core/store/workflows';
import {CONTENT_ERROR_MESSAGE} from '../sessionMessages';
import {isGone} from './isGone';

/** Loads who and what the session is now. The people come with its record. */
function* loadChanges(sessionId: number) {
  const answers = yield* all([
    askService(
      session.getContentRequest({sessionId, openSession: false}),
      session.getContentSuccess,
    ),
    askService(
      session.getUserSessionPermissionsLevelRequest({sessionId}),
      session.getUserSessionPermissionsLevelSuccess,
    ),
  ]);
  const failures = answers.flatMap(answer => (answer.isSuccess ? [] : answer.failure));
  return {
    isLoaded: failures.length === 0,
    isGone: failures.some(isGone),
  };
}

/** Takes the open session up again where the connection broke. */
function* rejoinSession() {
  const content = yield* select(contentSelector);
  const userId = yield* select(currentUserIdSelector);
  const isOpen = (yield* select(isContentOpenedSelector)) && (yield* select(isInitedSelector));
  if (!isOpen || !content || userId === undefined) {
    return 'nothingOpen';
  }
  const {contentId} = content;
  // Joined first: what changes from here on comes as an event, what changed before with the answers.
  yield* joinContent(contentId, userId);
  const {isLoaded, isGone} = yield* loadChanges(contentId);
  if (isGone) {
    yield* put(addNotification({text: CONTENT_ERROR_MESSAGE}));
    return 'over';
  }
  if (!isLoaded) {
    return 'failed';
  }
  if (yield* select(isJoinedMediaSelector)) {
    const isCallOver = !(yield* select(presenterIdSelector));
    if (isCallOver) {
      yield* put(addNotification({text: CALL_ENDED_MESSAGE}));
      return 'over';
    }
    yield* joinMedia(contentId, userId);
  }
  // `onPresenterChanged` came while the hub was away. It never asks the session's owner.
  const isCalled =
    !content.presenterId && (yield* select(presenterIdSelector)) && content.ownerId !== userId;
  return isCalled ? 'called' : 'joined';
}

function* followCall(isNewCall: boolean) {
  if (!(yield* select(isStartedContentSelector))) {
    yield* put(session.checkPresenterStatus({isNewCall}));
  }
}

/** The end of offline mode waits for the session, so it always gets an answer. */
function* onReconnectRequest() {
  const {outcome, isLost, isClosed} = yield* race({
    outcome: call(guarded(rejoinSession)),
    isLost: take(disconnect),
    isClosed: take(session.closeSessionRequest),
    isTooLate: delay(timeLimits.comeback),
  });
  if (isLost) {
    return;
  }
  if (!isClosed && (!outcome || outcome === 'failed')) {
    yield* put(session.reconnectSessionFailed());
    yield* put(addNotification({text: "Can't reconnect to the session."}));
    return;
  }
  yield* put(session.reconnectSessionSuccess());
  if (outcome === 'over') {
    yield* put(session.closeSessionRequest());
  } else if (outcome === 'joined' || outcome === 'called') {
    // Nothing is loaded while the app still counts as offline. What waits goes up then, and the session's
    // details follow it.
    yield* take([setOnlineModeSuccess, setOnlineModeFailed]);
    yield* followCall(outcome === 'called');
  }
}

function* rejoinUntilAnswered() {
  let outcome = yield* rejoinSession();
  const pauses = createPauses();
  while (outcome === 'failed') {
    yield* delay(pauses.next());
    outcome = yield* rejoinSession();
  }
  return outcome;
}

/** The hub alone was away: the app stayed online and missed the events of that time. */
function* onSignalRReconnected() {
  const {outcome} = yield* race({
    outcome: rejoinUntilAnswered(),
    isEnded: take([disconnect, session.closeSessionRequest]),
  });
  if (outcome === 'over') {
    yield* put(session.closeSessionRequest());
  } else if (outcome === 'joined' || outcome === 'called') {
    // Pages, forms, reviews and markers follow by themselves.
    yield* put(session.updateSessionDetails());
    yield* followCall(outcome === 'called');
  }
}

/** A session that is just opening has joined on a connection that is gone, or wasn't there yet. */
function* onHubDuringOpening() {
  const content = yield* select(contentSelector);
  const userId = yield* select(currentUserIdSelector);
  const isOpening =
    (yield* select(isJoinedContentSelector)) && !(yield* select(isContentOpenedSelector));
  if (!isOpening || !content || userId === undefined) {
    return;
  }
  yield* joinContent(content.contentId, userId);
  const {isOpened} = yield* race({
    isOpened: take(session.initSessionSuccess),
    isClosed: take(session.closeSessionSuccess),
  });
  if (isOpened) {
    yield* put(session.updateSessionDetails());
  }
}

export function* reconnectHandler() {
  // A later `goOnline` takes the place of the one that waits for the first answer.
  yield* takeLatest(session.reconnectSessionRequest, guarded(onReconnectRequest));
  yield* takeLatest(signalRReconnected, guarded(onSignalRReconnected));
  yield* takeLatest([signalRConnectSuccess, signalRReconnected], guarded(onHubDuringOpening));
}
