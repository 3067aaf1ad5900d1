import {call, put, race, select, take, takeLatest} from 'typed-redux-saga';
import {CONNECTION_FAILED_MESSAGE, failCall} from '@/conference/engine/failCall';
import {leaveRecording} from '@/core/actions/recordingActions';
import * as session from '@/core/actions/sessionActions';
import {setMobileUser} from '@/core/actions/userActions';
import {isUnanswered} from '@/core/api/apiErrors';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import {askUser} from '@/core/helpers/askUser';
import {DEVICE_TYPE} from '@/core/hub/participantDevice';
import {mayLeaveSession} from '@/core/navigation/leaveGuards';
import {navigateToRoute, navigationRef} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {contentRecordingSelector} from '@/core/selectors/conferenceSelectors';
import {contentSelector, isStartedContentSelector} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {signalR} from '@/core/services';
import {askService} from '@/core/store/askService';
import {guarded} from '@/core/store/workflows';
import {appInfo} from '@/platform/appInfo';
import {checkPresentationStatus} from './flow/presentationStatus';

/** Whoever is in the call, or looks at himself before he joins it, isn't asked. */
function* onSessionStartedByPresenter() {
  const isOnTheWay = navigationRef.getCurrentRoute()?.name === routes.SessionPreCall;
  if (!isOnTheWay && !(yield* select(isStartedContentSelector))) {
    yield* put(session.openJoinConferenceAlert());
  }
}

/** After a return or a synchronisation: a call may have begun meanwhile. */
function* onCheckPresenterStatus() {
  const {isRunning} = yield* race({
    isRunning: checkPresentationStatus(true),
    isClosed: take(session.closeSessionRequest),
  });
  if (isRunning) {
    yield* put(session.sessionStartedByPresenter());
  }
}

/**
 * The service can hear of the presenter when that user has left already: it would keep the call for good. After
 * a refusal there is nothing to take back but the call of another device.
 */
function* takeBackPresenter(contentId: number, ownerId: number, failure?: Error) {
  const isRefused = failure && !isUnanswered(failure);
  if (!isRefused && ownerId === (yield* select(currentUserIdSelector))) {
    yield* put(session.leaveContentRequest({contentId, userId: ownerId}));
  }
}

/** The session's owner presents, whoever starts the call. */
function* onStartConferenceAsPresentor() {
  const content = yield* select(contentSelector);
  if (content?.ownerId === undefined) {
    return;
  }
  const {contentId, ownerId} = content;
  yield* put(session.joinSessionConference());
  yield* call(navigateToRoute, routes.SessionCall);
  const {answer} = yield* race({
    answer: askService(
      session.setPresenterRequest({ContentId: contentId, PresenterId: ownerId}),
      session.setPresenterSuccess,
    ),
    isClosed: take(session.closeSessionRequest),
  });
  if (!answer) {
    const late = yield* take([session.setPresenterSuccess, session.setPresenterFailed]);
    const failure = session.setPresenterFailed.match(late) ? late.payload.error : undefined;
    yield* takeBackPresenter(contentId, ownerId, failure);
    return;
  }
  if (!answer.isSuccess) {
    // The user would wait alone: nobody has been asked to come.
    const {error} = answer.failure;
    yield* failCall(getServiceMessage(error, CONNECTION_FAILED_MESSAGE));
    yield* takeBackPresenter(contentId, ownerId, error);
    return;
  }
  // The others hear it from the hub.
  yield* put(session.setPresenter({presenterId: ownerId}));
  void signalR.setPresenter(contentId, ownerId);
  const deviceType = appInfo.system === 'ios' ? DEVICE_TYPE.IOS : DEVICE_TYPE.ANDROID;
  yield* put(setMobileUser({userId: ownerId, deviceType, value: true}));
}

function* isRecording() {
  const {isStarted, remoteRec} = yield* select(contentRecordingSelector);
  const {SelectedUser, State} = remoteRec?.recStatus ?? {};
  const userId = yield* select(currentUserIdSelector);
  return isStarted || (State === 'PROCESSING' && SelectedUser === userId);
}

/** Whoever leaves the call leaves the session. */
function* onleaveConference() {
  const willStopRecording = yield* isRecording();
  const stays = yield* call(askUser, {
    ...(willStopRecording
      ? {message: 'Leaving the session will stop the recording. Would you like to continue?'}
      : {title: 'Are you sure you want to leave this session?', message: ''}),
    answers: ['No', 'Yes'] as [string, string],
  });
  if (stays || !(yield* call(mayLeaveSession))) {
    return;
  }
  if (willStopRecording) {
    yield* put(leaveRecording());
  }
  yield* put(session.closeSessionRequest());
}

export function* presenterSaga() {
  yield* takeLatest(session.sessionStartedByPresenter, guarded(onSessionStartedByPresenter));
  yield* takeLatest(session.startConferenceAsPresentor, guarded(onStartConferenceAsPresentor));
  yield* takeLatest(session.leaveConference, guarded(onleaveConference));
  yield* takeLatest(session.checkPresenterStatus, guarded(onCheckPresenterStatus));
}
