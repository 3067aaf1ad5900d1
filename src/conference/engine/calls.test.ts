import {AppState, type AppStateStatus} from 'react-native';
import * as actions from '@/core/actions/conferenceActions';
import {
  closeSessionRequest,
  closeSessionSuccess,
  setContentCallUUID,
} from '@/core/actions/sessionActions';
import {ApiConnectionError} from '@/core/api/apiErrors';
import {apiFetch} from '@/core/api/apiFetch';
import {watchRequest} from '@/core/api/requestWatcher';
import {signalR} from '@/core/services';
import {appInfo} from '@/platform/appInfo';
import {callCamera} from '@/platform/callCamera';
import {calls} from '@/platform/calls';
import {conferencing} from '@/platform/conferencing';
import {createFakeLibrary, fakeTrack} from '@/testing/fakeCalls';
import {startStore} from '@/testing/startStore';
import {endWithPresenter} from './endWithPresenter';
import {jitsiSaga} from './jitsiSaga';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));
jest.mock('@/core/navigation/navigationService', () => ({navigateToRoute: jest.fn()}));
jest.mock('@/core/permissions/devicePermissions', () => ({
  checkDevicePureCameraPermissions: async () => true,
}));
jest.mock('@/core/services', () => ({
  authService: {getCaller: () => 'me'},
  signalR: {
    conferenceJoined: jest.fn(),
    updateZoomingValue: jest.fn(),
    updateFlashToggleValue: jest.fn(),
  },
}));
jest.mock('@/platform/callCamera', () => ({
  callCamera: {
    setParams: jest.fn(async () => undefined),
    getMaxZoom: async () => 100,
    takePicture: jest.fn(),
  },
}));
jest.mock('@/platform/conferencing', () => ({
  conferencing: {load: jest.fn(), playSounds: jest.fn(), switchCamera: jest.fn()},
}));
jest.mock('@/platform/callMonitor', () => ({
  callMonitor: {start: jest.fn(), setConfig: jest.fn()},
}));
jest.mock('@/platform/files', () => ({files: {}}));

const settle = (time = 0) => jest.advanceTimersByTimeAsync(time);

const start = async () => {
  const bridge = createFakeLibrary();
  jest.mocked(conferencing.load).mockResolvedValue(bridge.library);
  const content = {contentId: 5, ownerId: 8, presenterId: 9};
  const store = startStore({
    workflows: [watchRequest, jitsiSaga],
    state: {session: {content, isOpened: true}},
  });
  const {dispatch, getState} = store;
  dispatch(actions.setDomain('bridge.example'));
  return {
    ...store,
    ...bridge,
    call: () => getState().JitsiReducer,
    connect: async () => {
      dispatch(actions.jitsiSetRoom('5'));
      dispatch(actions.jitsiConnect({domain: null, isVideobridgeTokenDisabled: false}));
      await settle();
    },
    join: async () => {
      bridge.report('CONNECTION_ESTABLISHED');
      await settle();
      bridge.report('CONFERENCE_JOINED');
      await settle();
    },
    /** Opens camera and microphone, and gives them. */
    preview: async () => {
      dispatch(actions.createPreviewLocalTrack());
      await settle();
      return [...getState().JitsiReducer.track.values()].map(
        ({jitsiTrack}) => jitsiTrack as ReturnType<typeof fakeTrack>,
      );
    },
  };
};

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.mocked(apiFetch).mockResolvedValue({status: 200, data: {access_token: 'token'}});
});
afterEach(() => jest.useRealTimers());

it('brings camera and microphone into the call, and switches them off with it', async () => {
  const {dispatch, preview, connect, join, library, connection, conference, call} = await start();
  const tracks = await preview();
  await connect();
  await join();
  expect(library.JitsiConnection).toHaveBeenCalledWith(
    undefined,
    'token',
    expect.objectContaining({bosh: 'https://bridge.example/http-bind?room=5'}),
  );
  expect(conference.getLocalTracks()).toEqual(tracks);
  expect(signalR.conferenceJoined).toHaveBeenCalledWith(5, 7);

  const late = fakeTrack('video');
  dispatch(actions.jitsiUpdateLocalTracks([late]));
  await settle();
  expect(conference.addTrack).toHaveBeenLastCalledWith(late);

  dispatch(actions.jitsiDisconnect());
  await settle();
  expect(tracks.at(0)?.dispose).toHaveBeenCalled();
  expect(late.dispose).toHaveBeenCalled();
  expect(conference.leave).toHaveBeenCalled();
  expect(connection.disconnect).toHaveBeenCalled();
  expect(call()).toMatchObject({
    conference: {conference: null, room: null},
    connection: {connection: null},
    track: new Map(),
  });
});

describe('a call that can’t come up', () => {
  const notice = "Can't connect to the video call. Please try later";

  it('says so without a token', async () => {
    jest.mocked(apiFetch).mockRejectedValue(new ApiConnectionError());
    const {connect, notices, types, library} = await start();
    await connect();
    expect(notices()).toEqual([notice]);
    expect(types()).toContain(closeSessionRequest.type);
    expect(library.JitsiConnection).not.toHaveBeenCalled();
  });

  it('says so when the bridge refuses, or is silent', async () => {
    const refused = await start();
    await refused.connect();
    refused.report('CONNECTION_FAILED');
    await settle();
    expect(refused.notices()).toEqual([notice]);

    const silent = await start();
    await silent.connect();
    await settle(60_000);
    expect(silent.notices()).toEqual([notice]);
    expect(silent.connection.disconnect).toHaveBeenCalled();
  });

  it('says so in a build without a library', async () => {
    const {connect, notices} = await start();
    jest.mocked(conferencing.load).mockRejectedValue(new Error('none'));
    await connect();
    expect(notices()).toEqual([notice]);
  });
});

it('nothing late of a call that was left touches the next one', async () => {
  const {dispatch, connect, join, notices, call, report, library} = await start();
  let answer = (_: unknown) => {};
  jest.mocked(apiFetch).mockReturnValueOnce(
    new Promise(resolve => {
      answer = resolve;
    }) as never,
  );
  await connect();
  dispatch(actions.jitsiDisconnect());
  answer({status: 200, data: {access_token: 'late'}});
  await settle(60_000);
  expect(library.JitsiConnection).not.toHaveBeenCalled();

  await connect();
  await join();
  dispatch(actions.jitsiDisconnect());
  dispatch(actions.jitsiSetRoom('6'));
  report('CONFERENCE_LEFT');
  report('CONNECTION_DISCONNECTED');
  await settle(60_000);
  expect(call().conference.room).toBe('6');
  expect(notices()).toEqual([]);
});

it('a call that has come up outlasts a lost network, and who was sent out stays out', async () => {
  const {connect, join, come, leave, report, notices, types, call, library, conference} =
    await start();
  await connect();
  await join();
  come('9-presenter');
  come('12-ben');
  come('13-eva');
  report('CONNECTION_FAILED');
  await settle();
  leave('9-presenter');
  leave('12-ben');
  await settle(2_000);
  await join();
  expect(call().conference).toEqual({conference, room: '5'});
  // The presenter had no network either, and takes longer to come back.
  await settle(10_000);
  come('9-again');
  await settle(60_000);
  expect([...call().participant.keys()]).toEqual([9, 13]);
  expect(types()).not.toContain(closeSessionRequest.type);
  expect(notices()).toEqual([]);

  report('KICKED');
  report('CONNECTION_DISCONNECTED');
  await settle(60_000);
  expect(library.JitsiConnection).toHaveBeenCalledTimes(2);
  expect(notices()).toEqual(['User with same credentials has joined the video call']);
});

it('camera and microphone that open too late are let go', async () => {
  const {dispatch, library, call, preview} = await start();
  const opened = [fakeTrack('audio'), fakeTrack('video')];
  let open = (_: typeof opened) => {};
  const opening = new Promise<typeof opened>(resolve => {
    open = resolve;
  });
  jest.mocked(library.createLocalTracks).mockReturnValueOnce(opening);
  dispatch(actions.createPreviewLocalTrack());
  await settle();
  dispatch(closeSessionSuccess());
  open(opened);
  await settle();
  expect(opened[1].dispose).toHaveBeenCalled();
  expect(call().track.size).toBe(0);

  const [first] = await preview();
  await preview();
  expect(first.dispose).toHaveBeenCalled();
});

it('a camera that another app has leaves the microphone', async () => {
  const {library, preview} = await start();
  jest.mocked(library.createLocalTracks).mockRejectedValueOnce(new Error('NotReadableError'));
  expect((await preview()).map(track => track.getType())).toEqual(['audio']);
});

describe('what others ask of this phone', () => {
  const takePhoto = 'conference.takingSnapshot';
  const setSound = 'SET_REMOTE_USER_AUDIO_STATE';

  it.each([
    ['the presenter', '9-a', {}, true],
    ['the owner, while another one presents', '8-a', {}, false],
    ['a third person who claims to be the presenter', '12-a', {sourceUserId: '9'}, false],
  ])('%s asks for a photo', async (_, from, attributes, isObeyed) => {
    const {connect, join, command, types} = await start();
    await connect();
    await join();
    command(takePhoto, from, {attributes});
    await settle();
    expect(types().includes(actions.jitsiTakeSnapshot.type)).toBe(isObeyed);
  });

  it('what was asked before the own way in is over', async () => {
    const {connect, report, command, types} = await start();
    await connect();
    report('CONNECTION_ESTABLISHED');
    await settle();
    command(takePhoto, '9-a');
    await settle();
    expect(types()).not.toContain(actions.jitsiTakeSnapshot.type);
  });

  it('a microphone is switched, or turned over when nothing is said', async () => {
    const {preview, connect, join, command, call, dispatch} = await start();
    const participant = {id: 'DEFAULT_PARTICIPANT_ID', vorlanUserId: 7, local: true};
    dispatch(actions.jitsiParticipantJoined({participant}));
    await preview();
    await connect();
    await join();
    const ask = async (value: string, attributes = {}) => {
      command(setSound, '9-a', {value, attributes});
      await settle();
      return call().track.get('7-me-audio')?.muted;
    };
    expect(await ask('7')).toBe(true);
    expect(await ask('7')).toBe(false);
    expect(await ask('7', {audioState: 'false'})).toBe(true);
    expect(await ask('12', {audioState: 'true'})).toBe(true);
  });

  it.each([
    ['ios', 1],
    // It would switch the microphone on again at the next change of the sound's way.
    ['android', 0],
  ] as const)('the call screen of %s hears of a silenced microphone: %s', async (system, count) => {
    jest.replaceProperty(appInfo, 'system', system);
    jest.mocked(calls.setMuted).mockClear();
    const {connect, join, command, dispatch} = await start();
    await connect();
    await join();
    dispatch(setContentCallUUID('c1'));
    command(setSound, '9-a', {value: '7', attributes: {audioState: 'false'}});
    await settle();
    expect(calls.setMuted).toHaveBeenCalledTimes(count);
  });

  it('a camera that fails frees the next photo', async () => {
    const {connect, join, command, getState} = await start();
    await connect();
    await join();
    jest.mocked(callCamera.takePicture).mockRejectedValue(new Error('no camera'));
    command(takePhoto, '9-a');
    await settle();
    command(takePhoto, '9-a');
    await settle();
    expect(callCamera.takePicture).toHaveBeenCalledTimes(2);
    expect(getState().session.isSnapshotMaking).toBe(false);
  });
});

it('a camera that is off again keeps zoom and light off', async () => {
  const {dispatch, preview} = await start();
  const [, camera] = await preview();
  dispatch(actions.setCameraSettings({zoom: 1.4, flash: true}));
  jest.mocked(callCamera.setParams).mockRejectedValueOnce(new Error('no light'));
  dispatch(actions.jitsiRequestLocalVideoMute({isVideoMuted: true}));
  await settle();
  expect(camera.isMuted()).toBe(true);
  dispatch(actions.jitsiRequestLocalVideoMute({isVideoMuted: false}));
  await settle(1000);
  dispatch(actions.jitsiRequestLocalVideoMute({isVideoMuted: true}));
  await settle(5000);
  expect(camera.isMuted()).toBe(true);
  expect(callCamera.setParams).toHaveBeenCalledTimes(2);
  expect(callCamera.setParams).not.toHaveBeenCalledWith({zoom: 1.4, flash: true});
});

it.each([
  {order: ['9-old', '9-new']},
  // The bridge names those who are there in any order.
  {order: ['9-new', '9-old']},
])('the call ends with its presenter, but not while they are coming back: $order', async row => {
  const {connect, join, come, leave, types, notices, call, getState} = await start();
  await connect();
  await join();
  row.order.forEach(come);
  leave('9-old');
  await settle(60_000);
  expect(types()).not.toContain(closeSessionRequest.type);
  expect(call().participant.get(9)?.id).toBe('9-new');
  leave('9-new');
  await settle();
  expect(types()).toContain(closeSessionRequest.type);
  expect(notices()).toEqual(['The call has been ended']);
  // The hub tells it too.
  expect(endWithPresenter(getState(), 9)).toEqual([]);
});

it('who is shown large comes sharp, and everybody while nobody is', async () => {
  const {dispatch, connect, join, come, conference} = await start();
  await connect();
  await join();
  expect(conference.setReceiverConstraints).toHaveBeenLastCalledWith(
    expect.objectContaining({defaultConstraints: {maxHeight: 720}}),
  );
  come('9-ben');
  come('10-eva');
  const heights = async () => {
    await settle();
    const [constraints] = jest.mocked(conference.setReceiverConstraints).mock.lastCall ?? [];
    return Object.values(constraints?.constraints ?? {}).map(({maxHeight}) => maxHeight);
  };
  dispatch(actions.jitsiSelectParticipantInLargeVideo('10-eva'));
  expect(await heights()).toEqual([180, 720]);
  dispatch(actions.jitsiResetLargeVideo());
  expect(await heights()).toEqual([720, 720]);
});

it.each([
  {meanwhile: actions.jitsiRequestLocalVideoMute({isVideoMuted: true}), becomes: 'off'},
  {meanwhile: actions.jitsiDisconnect(), becomes: 'let go'},
  {meanwhile: actions.jitsiResetLocalTracks(), becomes: 'let go'},
  {meanwhile: actions.jitsiRequestToggleCamera(), becomes: 'on'},
])('the other camera is $becomes after $meanwhile.type', async ({meanwhile, becomes}) => {
  const {dispatch, preview, call} = await start();
  // Off before the call, and on in it.
  dispatch(actions.togglePreviewVideo({trackId: 'video', muted: true}));
  await preview();
  dispatch(actions.jitsiRequestLocalVideoMute({isVideoMuted: false}));
  await settle();
  const other = fakeTrack('video');
  jest
    .mocked(conferencing.switchCamera)
    .mockReturnValueOnce(new Promise(resolve => setTimeout(() => resolve(other), 500)));
  dispatch(actions.jitsiRequestToggleCamera());
  await settle();
  dispatch(meanwhile);
  await settle(1000);
  const isHeld = [...call().track.values()].some(({jitsiTrack}) => jitsiTrack === other);
  const state = other.isMuted() ? 'off' : 'on';
  expect(isHeld ? state : 'gone').toBe(becomes === 'let go' ? 'gone' : becomes);
  expect(other.dispose).toHaveBeenCalledTimes(becomes === 'let go' ? 1 : 0);
  expect(conferencing.switchCamera).toHaveBeenCalledTimes(1);
});

describe('while the app is out of sight', () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const turnTo = async (state: AppStateStatus) => {
    AppState.currentState = state;
    for (const [, tell] of listen.mock.calls) {
      tell(state as never);
    }
    await settle();
  };
  afterEach(() => turnTo('active'));

  it.each([
    {when: 'was on before', isOpenBefore: true, comesBack: true},
    {when: 'opens meanwhile', isOpenBefore: false, comesBack: true},
    {when: 'is switched off meanwhile', isOpenBefore: true, comesBack: false},
  ])('a camera that $when rests, and comes back: $comesBack', async example => {
    const {dispatch, preview} = await start();
    const early = example.isOpenBefore ? await preview() : [];
    await turnTo('background');
    const tracks = example.isOpenBefore ? early : await preview();
    const camera = tracks.find(track => track.getType() === 'video');
    await settle();
    expect(camera?.isMuted()).toBe(true);
    if (!example.comesBack) {
      dispatch(actions.jitsiRequestLocalVideoMute({isVideoMuted: true}));
    }
    await turnTo('active');
    expect(camera?.isMuted()).toBe(!example.comesBack);
  });
});
