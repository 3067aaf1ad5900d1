import {call, delay, put, race, select} from 'typed-redux-saga';
import {selectedChatRoomSelector} from '@/chat/selectedChatRoomSelector';
import {chatRoomsSelector} from '@/chat/state/chatSelectors';
import {endShownCall, leaveMedia} from '@/conference/engine/mediaGroup';
import {markMessageAsRead} from '@/core/actions/chatActions';
import {
  closeJoinConferenceAlert,
  type closeSessionRequest,
  closeSessionSuccess,
  leaveContentRequest,
  leaveContentSuccess,
  resetCurrentContent,
} from '@/core/actions/sessionActions';
import {leaveContent} from '@/core/hub/sessionGroups';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {isOfflineModeSelector} from '@/core/selectors/appSettingsSelectors';
import {
  contentSelector,
  isInitedSelector,
  isJoinConferenceAlertVisibleSelector,
  isJoinedMediaSelector,
  isStartedContentSelector,
} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {askService} from '@/core/store/askService';
import type {Workflow} from '@/core/store/workflows';
import {openAppPrerequisites} from '@/prerequisites/appPrerequisitesActions';

export type CloseParams = NonNullable<ReturnType<typeof closeSessionRequest>['payload']>;

/** The user has pressed "Back" and waits. */
const LONGEST_STEP = 2_000;

/** No step of a close, failed or hanging, may keep the user in the session. */
function* carryOut(step: Workflow) {
  try {
    yield* race({step: call(step), isTooLate: delay(LONGEST_STEP)});
  } catch (failure) {
    console.warn(`Can't close session. ${failure}`);
  }
}

function* hideJoinAlert() {
  if (yield* select(isJoinConferenceAlertVisibleSelector)) {
    yield* put(closeJoinConferenceAlert());
  }
}

function* markChatAsRead() {
  const shown = yield* select(selectedChatRoomSelector);
  for (const {chatRoomId, lastReadMessageId, untoldReadMessageId} of yield* select(
    chatRoomsSelector,
  )) {
    const messageId = chatRoomId === shown?.chatRoomId ? lastReadMessageId : untoldReadMessageId;
    if (messageId) {
      yield* put(markMessageAsRead({lastReadMessageId: messageId, chatRoomId}));
    }
  }
}

function* leaveCall() {
  const content = yield* select(contentSelector);
  const userId = yield* select(currentUserIdSelector);
  // `isStarted` comes first: the hub may still be letting the user in.
  const isInCall =
    (yield* select(isJoinedMediaSelector)) || (yield* select(isStartedContentSelector));
  if (content && userId !== undefined && isInCall) {
    yield* leaveMedia(content.contentId, userId);
  }
}

/**
 * The call ends with its presenter, and the service must know before the others do. A step of its own:
 * when its answer is late, `leaveGroup` must still follow, or the next session would get these events.
 */
function* endOwnPresentation() {
  const content = yield* select(contentSelector);
  const userId = yield* select(currentUserIdSelector);
  const isPresenting =
    userId !== undefined &&
    content?.presenterId === userId &&
    (yield* select(isStartedContentSelector)) &&
    !(yield* select(isOfflineModeSelector));
  if (isPresenting) {
    const {contentId} = content;
    yield* askService(leaveContentRequest({contentId, userId}), leaveContentSuccess);
  }
}

function* leaveGroup() {
  const content = yield* select(contentSelector);
  const userId = yield* select(currentUserIdSelector);
  if (content && userId !== undefined) {
    yield* leaveContent(content.contentId, userId);
  }
}

/** Before `closeSessionSuccess`: a workflow that waits for it opens the next session on the same screen. */
const goOn = ({skipRedirect, isRequiredPrivacyPolicy}: CloseParams) =>
  function* () {
    if (skipRedirect) {
      return;
    }
    if (isRequiredPrivacyPolicy) {
      const content = yield* select(contentSelector);
      yield* put(openAppPrerequisites({contentId: content?.contentId}));
    } else {
      yield* call(navigateToRoute, routes.AppOutsideSession);
    }
  };

/** Leaves the call before the session, and always comes to its end. */
export function* closeSessionHandler(params: CloseParams) {
  // The user goes on with the call on another device: the others mustn't hear of an end.
  const callSteps = params.isInCallElsewhere ? [endShownCall] : [leaveCall, endOwnPresentation];
  for (const step of [hideJoinAlert, markChatAsRead, ...callSteps, leaveGroup]) {
    yield* carryOut(step);
  }
  yield* finishClose(params);
}

/** Also answers a `closeSessionRequest` while nothing is open, as `closeSession` may put it. */
export function* finishClose(params: CloseParams) {
  yield* carryOut(goOn(params));
  if (!(yield* select(isInitedSelector))) {
    // It never opened. Answers about it that are still to come would get into the kept session.
    yield* put(resetCurrentContent());
  }
  yield* put(closeSessionSuccess());
}
