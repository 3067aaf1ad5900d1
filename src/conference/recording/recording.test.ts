import {jitsiParticipantJoined, jitsiParticipantLeft} from '@/core/actions/conferenceActions';
import * as recording from '@/core/actions/recordingActions';
import {
  closeSessionRequest,
  closeSessionSuccess,
  joinSessionConference,
} from '@/core/actions/sessionActions';
import {setMobileUser} from '@/core/actions/userActions';
import {ApiConnectionError, ApiServerError} from '@/core/api/apiErrors';
import {apiFetch} from '@/core/api/apiFetch';
import {signalR} from '@/core/services';
import {startStore} from '@/testing/startStore';
import {recordingSaga} from './recordingSaga';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));
jest.mock('@/core/services', () => ({
  authService: {getCaller: () => 'me'},
  signalR: {recordingStatusUpdate: jest.fn()},
}));

const settle = (time = 0) => jest.advanceTimersByTimeAsync(time);

const prepared = {State: 'PENDING', Id: 31, Server: 'rec-1', Session: 905, SelectedUser: 12};
const named = {contentId: 905, serverName: 'rec-1', recordId: 31, selectedUserId: 12};

/** What the service answers to each step; a function can fail. */
let answers: Record<string, () => object>;
const asked = () =>
  jest.mocked(apiFetch).mock.calls.map(([{data}]) => [data.url.split('/').pop(), data.data]);
const steps = () => asked().map(([step]) => step);

const start = () => {
  const content = {contentId: 5, presenterId: 7};
  const store = startStore({workflows: [recordingSaga], state: {session: {content}}});
  const status = () => store.getState().currentContentRecording;
  store.dispatch(joinSessionConference());
  /** As the presenter's menu does it. */
  const press = async (action: Parameters<typeof store.dispatch>[0]) => {
    store.dispatch(recording.setRecordingLocalStatus('PENDING'));
    store.dispatch(action);
    await settle();
  };
  return {
    ...store,
    status,
    press,
    prepare: () => press(recording.prepareRecording({contentId: 5, selectedUserId: 12})),
  };
};

const record = async () => {
  const started = start();
  await started.prepare();
  started.dispatch(recording.recordedVideoAttached());
  await settle();
  return started;
};

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  answers = {
    PrepareRecording: () => prepared,
    StartRecording: () => ({...prepared, State: 'PROCESSING', StartDate: 1}),
    PauseRecording: () => ({...prepared, State: 'PAUSE'}),
    StopRecording: () => ({...prepared, State: 'READY'}),
  };
  jest.mocked(apiFetch).mockImplementation(async ({data: {url}}) => ({
    status: 200,
    data: (await (answers[url.split('/').pop() ?? ''] ?? (() => ({})))()) as never,
  }));
});
afterEach(() => jest.useRealTimers());

it('prepares, records and stops; the service hears of it every 30 seconds until then', async () => {
  const {prepare, press, dispatch, status} = start();
  await prepare();
  const data = {contentId: 5, serverName: '', recordId: 0, selectedUserId: 12};
  expect(asked()).toEqual([['PrepareRecording', data]]);
  dispatch(recording.startRecording());
  await settle(60_000);
  expect(status()).toMatchObject({isStarted: true, recordId: 31, userId: 12});
  expect(asked().slice(1)).toEqual([
    ['StartRecording', named],
    ['StatusRecording', named],
    ['StatusRecording', named],
  ]);
  await press(recording.stopRecording());
  expect(signalR.recordingStatusUpdate).toHaveBeenCalledWith({...prepared, State: 'READY'});
  await settle(60_000);
  expect(status()).toMatchObject({localRecordingStatus: 'READY', recordId: 0, userId: null});
  expect(steps().at(-1)).toBe('StopRecording');
});

it('a recorder that doesn’t come into the call leaves nobody waiting', async () => {
  const {prepare, status, notices} = start();
  await prepare();
  await settle(60_000);
  expect(steps().at(-1)).toBe('StopRecording');
  expect(status()).toMatchObject({localRecordingStatus: 'READY', recordId: 0});
  expect(notices()).toHaveLength(1);
});

it.each([
  ['"stop what runs"', 2, 'READY', ['PrepareRecording', 'StopRecording']],
  ['another reason', 5, 'READY', ['PrepareRecording']],
  ['no reason', 0, 'ERROR', ['PrepareRecording']],
])('a prepare that is refused with %s', async (_, ErrorCode, state, expected) => {
  answers.PrepareRecording = () => ({...prepared, State: 'ERROR', ErrorCode});
  const {prepare, status} = start();
  await prepare();
  expect(status()).toMatchObject({localRecordingStatus: state, userId: null});
  expect(steps()).toEqual(expected);
  if (expected.length > 1) {
    expect(asked()[1][1]).toEqual(named);
  }
});

const refuse = (status: number) => () => {
  throw new ApiServerError(status);
};
const loseAnswer = () => {
  throw new ApiConnectionError();
};
const broken = () => ({...prepared, State: 'ERROR', ErrorCode: 4});

it.each([
  ['stop without an answer', 'StopRecording', loseAnswer],
  ['stop that fails', 'StopRecording', refuse(500)],
  ['stop answered with "ERROR"', 'StopRecording', broken],
  ['stop marked as refused', 'StopRecording', () => ({...prepared, status: 409})],
  ['pause answered with "ERROR"', 'PauseRecording', broken],
])('after a %s the recording is shown as running, and can be stopped', async (_, step, answer) => {
  const {press, status, notices} = await record();
  answers[step] = answer;
  await press(step === 'StopRecording' ? recording.stopRecording() : recording.pauseRecording());
  expect(status()).toMatchObject({localRecordingStatus: 'PROCESSING', recordId: 31});
  expect(notices()).toHaveLength(1);
  expect(signalR.recordingStatusUpdate).not.toHaveBeenCalled();

  answers.StopRecording = () => ({...prepared, State: 'READY'});
  await press(recording.stopRecording());
  expect(asked().at(-1)).toEqual(['StopRecording', named]);
  expect(status().recordId).toBe(0);
});

it.each([
  ['the service has forgotten', 'PROCESSING', refuse(404)],
  ['broke off by itself', 'ERROR', broken],
])('a recording that %s is over for everybody', async (_, State, answer) => {
  const {press, dispatch, status, notices} = await record();
  answers.StopRecording = answer;
  const recordingStatus = {...prepared, State};
  dispatch(recording.remoteRecordingChanged({userId: 7, recordingStatus}));
  if (State === 'PROCESSING') {
    await press(recording.stopRecording());
  }
  await settle();
  expect(status()).toMatchObject({localRecordingStatus: 'READY', recordId: 0, remoteRec: null});
  expect(signalR.recordingStatusUpdate).toHaveBeenCalledWith({...prepared, State: 'READY'});
  expect(notices()).toEqual([]);
});

it('a recorder whose start failed is sent away', async () => {
  answers.StartRecording = broken;
  const {status} = await record();
  expect(steps()).toEqual(['PrepareRecording', 'StartRecording', 'StopRecording']);
  expect(status()).toMatchObject({localRecordingStatus: 'READY', recordId: 0});
});

it('a late answer about one recording changes nothing of the next', async () => {
  const {press, prepare, status} = await record();
  let refuseLate = () => {};
  answers.StopRecording = () =>
    new Promise((_, reject) => {
      refuseLate = () => reject(new ApiServerError(404));
    });
  await press(recording.stopRecording());
  answers.StopRecording = () => ({...prepared, State: 'READY'});
  await press(recording.stopRecording(12));
  answers.PrepareRecording = () => ({...prepared, Id: 32});
  await prepare();
  refuseLate();
  await settle();
  expect(status()).toMatchObject({localRecordingStatus: 'PENDING', recordId: 32});
});

it('a session that closes stops its recording once, and late answers show nowhere', async () => {
  const {dispatch, status} = await record();
  dispatch(recording.leaveRecording());
  dispatch(closeSessionRequest());
  dispatch(closeSessionSuccess());
  await settle(90_000);
  expect(steps().filter(step => step === 'StopRecording')).toHaveLength(1);
  expect(steps()).not.toContain('StatusRecording');
  expect(status()).toMatchObject({localRecordingStatus: 'READY', recordId: 0});
});

it('a service that is silent about one session’s recording doesn’t keep the next one’s running', async () => {
  const {dispatch, prepare} = await record();
  answers.StopRecording = loseAnswer;
  for (const count of [1, 2]) {
    dispatch(closeSessionRequest());
    await settle();
    expect(steps().filter(step => step === 'StopRecording')).toHaveLength(count);
    dispatch(closeSessionSuccess());
    await prepare();
  }
});

it('who isn’t the presenter starts nothing', async () => {
  const {dispatch, status} = start();
  dispatch(closeSessionSuccess());
  dispatch(recording.startRecording());
  await settle();
  expect(steps()).toEqual([]);
  expect(status().localRecordingStatus).toBe('READY');
});

it('the recording ends with whom it is about; newcomers hear of it', async () => {
  const told = (dispatch: ReturnType<typeof start>['dispatch']) =>
    dispatch(
      recording.remoteRecordingChanged({
        userId: 7,
        recordingStatus: {...prepared, State: 'PROCESSING'},
      }),
    );
  const leaves = jitsiParticipantLeft({participant: {id: '12-a', vorlanUserId: 12}});

  const presenter = await record();
  told(presenter.dispatch);
  presenter.dispatch(jitsiParticipantJoined({participant: {id: '13-a', vorlanUserId: 13}}));
  expect(signalR.recordingStatusUpdate).toHaveBeenCalledTimes(1);
  // A hub that was away brings its user into the call again.
  presenter.dispatch(setMobileUser({userId: 13, deviceType: 2, value: true}));
  expect(signalR.recordingStatusUpdate).toHaveBeenCalledTimes(2);
  presenter.dispatch(leaves);
  await settle();
  expect(asked().at(-1)).toEqual(['StopRecording', named]);

  jest.mocked(apiFetch).mockClear();
  const other = start();
  told(other.dispatch);
  other.dispatch(leaves);
  await settle();
  expect(other.status().remoteRec).toBeNull();
  expect(steps()).toEqual([]);
});
