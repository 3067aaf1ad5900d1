import {call, delay, fork, put, race, select, take, takeEvery} from 'typed-redux-saga';
import {jitsiParticipantJoined, jitsiParticipantLeft} from '@/core/actions/conferenceActions';
import {addNotification} from '@/core/actions/noticeActions';
import * as recording from '@/core/actions/recordingActions';
import {closeSessionRequest, closeSessionSuccess} from '@/core/actions/sessionActions';
import {setMobileUser} from '@/core/actions/userActions';
import {ApiError, isUnanswered} from '@/core/api/apiErrors';
import {apiFetch} from '@/core/api/apiFetch';
import {fetchRetry} from '@/core/api/fetchRetry';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import {APP_DEFAULT_ERROR_MESSAGE} from '@/core/messages';
import {type RecordingStatus, recordingStateStatus} from '@/core/records/recording';
import {contentRecordingSelector} from '@/core/selectors/conferenceSelectors';
import {isStartedContentSelector, presenterIdSelector} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {signalR} from '@/core/services';
import {guarded, type Workflow} from '@/core/store/workflows';
import {type RecordingData, type RecordingStep, recordingRequests} from './recordingRequests';

const CHECK_RECORDING_STATUS_TIMEOUT = 30_000;
/** The recorder comes into the call as people do, and must first be started. */
const LONGEST_WAY_IN = 60_000;
const errorCodeNeedStopRecording = 2;
const {READY, PENDING, PROCESSING, ERROR} = recordingStateStatus;

const createRequest = (action: RecordingStep, data: RecordingData) =>
  recordingRequests.postRecordingDataRequest({action, data});

const postData = async (action: RecordingStep, data: RecordingData) =>
  (await apiFetch<RecordingStatus>({data: createRequest(action, data)})).data;

/** Names the recording of a status to the service. */
const toData = ({Session, Server = '', Id = 0, SelectedUser = 0}: RecordingStatus) => ({
  contentId: Session,
  serverName: Server,
  recordId: Id,
  selectedUserId: SelectedUser,
});

const toStopped = (data: RecordingData): RecordingStatus => ({
  State: READY,
  Session: data.contentId,
  Server: data.serverName,
  Id: data.recordId,
  SelectedUser: data.selectedUserId ?? undefined,
});

/** The service answers a refusal with 200, too. `onRefusedPrepare` reads that of the first step. */
const isRefused = ({State, status}: RecordingStatus) => State === ERROR || Boolean(status);

const postStep = async (action: RecordingStep, data: RecordingData) => {
  const status = await postData(action, data);
  if (action !== 'PrepareRecording' && isRefused(status)) {
    throw new Error(`${action} was refused.`);
  }
  return status;
};

/** The recording that this phone drives. */
function* getOwnData(): Generator<unknown, RecordingData> {
  const own = yield* select(contentRecordingSelector);
  return {
    contentId: own.recordingSession,
    serverName: own.recordingServerName,
    recordId: own.recordId,
    selectedUserId: own.userId,
  };
}

/** What the service didn't do isn't shown as done: the recording is as it was, and can be stopped again. */
function* takeBackStep(failure: unknown) {
  const {recordId, statusBeforeStep} = yield* select(contentRecordingSelector);
  if (recordId) {
    const isPrepared = statusBeforeStep === READY;
    yield* put(recording.setRecordingLocalStatus(isPrepared ? undefined : statusBeforeStep));
  } else {
    // Another recording can run in the session: what the hub told of it stays.
    yield* put(recording.setRecordingLocalStatus(READY));
    yield* put(recording.setRecordedUserId(null));
  }
  yield* put(addNotification({text: getServiceMessage(failure)}));
}

/** The service no longer knows the recording, or has told everybody before that it broke off. */
function* isNothingToStop(failure: unknown) {
  const {remoteRec} = yield* select(contentRecordingSelector);
  const isForgotten = failure instanceof ApiError && failure.response.status === 404;
  return isForgotten || (remoteRec?.recStatus?.State === ERROR && !isUnanswered(failure));
}

/** Gives nothing when the service has refused or hasn't answered, or the recording is over by then. */
function* carryOut(action: RecordingStep, data?: RecordingData) {
  const named = data ?? (yield* getOwnData());
  try {
    const {status} = yield* race({
      status: call(postStep, action, named),
      isOver: take(recording.resetRecordingData),
    });
    if (status) {
      yield* put(recording.setRecordingLocalStatus(status.State));
    }
    return status;
  } catch (failure) {
    if (action === 'StopRecording' && (yield* isNothingToStop(failure))) {
      return toStopped(named);
    }
    yield* takeBackStep(failure);
    return undefined;
  }
}

function* stop(data?: RecordingData) {
  const status = yield* carryOut('StopRecording', data);
  if (status) {
    void signalR.recordingStatusUpdate(status);
    yield* put(recording.resetRecordingData());
  }
}

/** The service gives up a recording whose phone no longer asks for its status. */
function* keepAsking(data: RecordingData) {
  while (true) {
    yield* delay(CHECK_RECORDING_STATUS_TIMEOUT);
    try {
      yield* call(() => postData('StatusRecording', data));
    } catch {
      console.warn('Nothing is known of the recording at the moment.');
    }
  }
}

function* keepAskingUntilStopped(data: RecordingData) {
  yield* race([
    keepAsking(data),
    take([recording.resetRecordingData, recording.setRecordId, closeSessionSuccess]),
  ]);
}

/** Until the recorder is in the call the presenter's menu rests, and nobody else can be recorded. */
function* waitForRecorder() {
  const {isTooLate} = yield* race({
    isTooLate: delay(LONGEST_WAY_IN),
    isOver: take([recording.startRecording, recording.resetRecordingData]),
  });
  if (isTooLate) {
    yield* put(addNotification({text: APP_DEFAULT_ERROR_MESSAGE}));
    yield* stop();
  }
}

function* onRefusedPrepare(status: RecordingStatus) {
  const {ErrorCode = 0} = status;
  if (ErrorCode === errorCodeNeedStopRecording) {
    yield* stop(toData(status));
  } else if (ErrorCode > 0) {
    yield* put(recording.setRecordingLocalStatus(READY));
  }
  yield* put(recording.setRecordedUserId(null));
}

function* onPrepareRecording({payload}: ReturnType<typeof recording.prepareRecording>) {
  const {contentId, selectedUserId} = payload;
  const status = yield* carryOut('PrepareRecording', {
    contentId,
    serverName: '',
    recordId: 0,
    selectedUserId,
  });
  if (status?.State === ERROR) {
    yield* onRefusedPrepare(status);
  } else if (status) {
    const data = {...toData(status), selectedUserId};
    yield* put(recording.setRecordId(data.recordId));
    yield* put(recording.setRecordingServerName(data.serverName));
    yield* put(recording.setRecordingSessionId(data.contentId));
    yield* put(recording.setRecordedUserId(status.SelectedUser ?? selectedUserId));
    yield* fork(keepAskingUntilStopped, data);
    if (status.State === PENDING) {
      yield* waitForRecorder();
    }
  }
}

/** The recorder is in the call: what the presenter has asked for begins. */
function* onRecordedVideoAttached() {
  const {localRecordingStatus} = yield* select(contentRecordingSelector);
  if (localRecordingStatus === PENDING) {
    yield* put(recording.startRecording());
  }
}

/** Only the presenter's recording begins; without the call there is nothing to record. */
function* mayStart() {
  const userId = yield* select(currentUserIdSelector);
  const isPresenter = userId === (yield* select(presenterIdSelector));
  return isPresenter && (yield* select(isStartedContentSelector));
}

function* onStartRecording() {
  if ((yield* mayStart()) && (yield* carryOut('StartRecording'))) {
    return;
  }
  const {recordId} = yield* select(contentRecordingSelector);
  if (recordId) {
    // The recorder waits in the call by now, or even films: its answer can be lost.
    yield* stop();
  } else {
    yield* put(recording.setRecordingLocalStatus(READY));
  }
}

function* onPauseRecording() {
  yield* carryOut('PauseRecording');
}

function* onContinueRecording() {
  yield* carryOut('ContinueRecording');
}

function* onStopRecording({payload: userId}: ReturnType<typeof recording.stopRecording>) {
  const data = yield* getOwnData();
  yield* stop({...data, selectedUserId: userId ?? data.selectedUserId});
}

/**
 * No recording outlives its presenter's part in the call. `leaveRecording` also stops one that another
 * phone drives: its user is the one who is recorded. Nothing of this is shown, since the session closes.
 */
function* onLeave(action: {type: string}) {
  const {remoteRec} = yield* select(contentRecordingSelector);
  const own = yield* getOwnData();
  const told = recording.leaveRecording.match(action) ? remoteRec?.recStatus : null;
  if (own.recordId || told) {
    const data = own.recordId ? own : toData(told ?? {});
    const answer = yield* call(fetchRetry<RecordingStatus>, createRequest('StopRecording', data));
    if (!answer.isError && !isRefused(answer.data)) {
      void signalR.recordingStatusUpdate(answer.data);
    }
  }
}

/** Once for each session: a slow answer about one doesn't keep the next one's recording running. */
function* stopWithSession() {
  while (true) {
    const action = yield* take([recording.leaveRecording, closeSessionRequest]);
    yield* fork(guarded(onLeave), action);
    yield* take(closeSessionSuccess);
  }
}

function* onRemoteRecordingChanged({payload}: ReturnType<typeof recording.remoteRecordingChanged>) {
  const {isStarted} = yield* select(contentRecordingSelector);
  if (isStarted && payload.recordingStatus?.State === ERROR) {
    yield* stop();
  }
}

function* onParticipantLeft({payload}: ReturnType<typeof jitsiParticipantLeft>) {
  const {remoteRec, recordId} = yield* select(contentRecordingSelector);
  const {vorlanUserId} = payload.participant;
  if (vorlanUserId !== null && remoteRec?.recStatus?.SelectedUser === vorlanUserId) {
    yield* put(recordId ? recording.stopRecording(vorlanUserId) : recording.resetRecordingData());
  }
}

/** People who come later, or whose hub was away, hear of the recording too. */
function* onParticipantJoin() {
  const {isStarted, remoteRec} = yield* select(contentRecordingSelector);
  const told = remoteRec?.recStatus;
  // An older "PAUSE" would take the sign away from everybody.
  if (isStarted && told?.State === PROCESSING) {
    void signalR.recordingStatusUpdate(told);
  }
}

/** A late answer about one session must not show in the next. */
const whileOpen = <Args extends unknown[]>(workflow: Workflow<Args>): Workflow<Args> =>
  guarded(function* (...args: Args) {
    yield* race([call(workflow, ...args), take(closeSessionSuccess)]);
  });

export function* recordingSaga() {
  yield* takeEvery(recording.prepareRecording, whileOpen(onPrepareRecording));
  yield* takeEvery(recording.recordedVideoAttached, guarded(onRecordedVideoAttached));
  yield* takeEvery(recording.startRecording, whileOpen(onStartRecording));
  yield* takeEvery(recording.pauseRecording, whileOpen(onPauseRecording));
  yield* takeEvery(recording.continueRecording, whileOpen(onContinueRecording));
  yield* takeEvery(recording.stopRecording, whileOpen(onStopRecording));
  yield* takeEvery(recording.remoteRecordingChanged, whileOpen(onRemoteRecordingChanged));
  yield* takeEvery(jitsiParticipantLeft, whileOpen(onParticipantLeft));
  yield* takeEvery([jitsiParticipantJoined, setMobileUser], guarded(onParticipantJoin));
  yield* fork(stopWithSession);
}
