/*
 * Drives the reducers of a call through a started store and checks what one action changes across
 * several of them. Actions go in through dispatch, and the expectations then read the state
 * afresh, mostly the slice with participants, tracks, large video and statistics. Within a test
 * the steps build on each other, so their order matters. The last tests turn to the camera and
 * pre-call state, and to the saga that makes the stored default out of the service's bridge
 * configuration.
 */
import * as conference from '@/core/actions/conferenceActions';
import {getJitsiConfigSuccess} from '@/core/actions/loginActions';
import {closeSessionSuccess} from '@/core/actions/sessionActions';
import {setGlobalConfig} from '@/core/config/globalConfig';
import {DEFAULT_PARTICIPANT_ID, type JitsiTrackRecord} from '@/core/records/call';
import {startStore} from '@/testing/startStore';
import {defaultJitsiConfigSaga} from './defaultJitsiConfigSaga';

/**
 * Adds a remote, unmuted video track of 12-b unless the fields say otherwise. Its key in the state
 * comes from participant and kind, here 12-b-video, and not from trackId.
 */
const track = (fields: Partial<JitsiTrackRecord>) =>
  conference.jitsiTrackAdded({
    track: {
      trackId: 'a',
      mediaType: 'video',
      participantId: '12-b',
      local: false,
      muted: false,
      videoStarted: false,
      jitsiTrack: {} as never,
      ...fields,
    },
  });

const start = () => {
  const {dispatch, getState} = startStore();
  // The slice is read through a function, because a change puts a new object into the store and
  // one taken earlier would go stale.
  return {dispatch, call: () => getState().JitsiReducer, getState};
};

it('the own participant and tracks move to the id that the conference gives', () => {
  const {dispatch, call} = start();
  const before = call().participant;
  dispatch(conference.jitsiUpdateLocalParticipantId('7-x'));
  // With nobody local there is nothing to rename, so the very same Map must come back.
  expect(call().participant).toBe(before);

  const own = {id: DEFAULT_PARTICIPANT_ID, vorlanUserId: 7, local: true};
  dispatch(conference.jitsiParticipantJoined({participant: own}));
  dispatch(track({participantId: DEFAULT_PARTICIPANT_ID, local: true}));
  dispatch(track({participantId: DEFAULT_PARTICIPANT_ID, local: true, mediaType: 'audio'}));
  // A remote track without an owner lands under UNKNOWN_ID-video, and renaming the local tracks
  // must leave it alone.
  dispatch(track({participantId: ''}));
  dispatch(conference.jitsiUpdateLocalParticipantId('7-x'));
  // The key is the user id 7, which stays while the id inside the record changes.
  expect(call().participant.get(7)?.id).toBe('7-x');
  expect([...call().track.keys()].sort()).toEqual(['7-x-audio', '7-x-video', 'UNKNOWN_ID-video']);
  expect(call().track.get('7-x-video')?.participantId).toBe('7-x');

  // The network was lost, and the call is joined anew.
  dispatch(conference.jitsiConferenceLeft());
  // Leaving has dropped the remote track. The two local ones were kept under 7-x and now get their
  // keys anew.
  dispatch(conference.jitsiUpdateLocalParticipantId('7-y'));
  expect([...call().track.keys()].sort()).toEqual(['7-y-audio', '7-y-video']);

  dispatch(conference.jitsiCleanLocalTracks());
  expect(call().track.size).toBe(0);
});

it('what is late about a track that was replaced changes nothing', () => {
  const {dispatch, call} = start();
  dispatch(track({trackId: 'new'}));
  const before = call();
  const old = {trackId: 'old', mediaType: 'video', participantId: '12-b'} as const;
  dispatch(conference.jitsiTracksMuteChanged({...old, muted: true}));
  dispatch(conference.jitsiTrackRemoved(old));
  // Both tracks share the key 12-b-video, so only trackId tells them apart. The check is for the
  // same object, so that nothing that watches the slice is woken for no reason.
  expect(call()).toBe(before);
  dispatch(conference.jitsiTracksMuteChanged({...old, trackId: 'new', muted: true}));
  expect(call().track.get('12-b-video')?.muted).toBe(true);
});

it('who leaves takes tracks, the large place and the statistics along', () => {
  const {dispatch, call} = start();
  const participant = {id: '12-b', vorlanUserId: 12};
  const data = {connectionQuality: 80, date: ''};
  dispatch(conference.jitsiParticipantJoined({participant}));
  dispatch(track({}));
  dispatch(conference.jitsiConnectionQualityChanged({participantId: '12-b', data}));
  dispatch(conference.jitsiLargeVideoParticipantChanged('12-b'));
  expect(call().largeVideo.participantVorlanUserId).toBe(12);
  // Somebody else's leaving must not clear the large place.
  dispatch(conference.jitsiParticipantLeft({participant: {id: '13-c', vorlanUserId: 13}}));
  expect(call().largeVideo.participantId).toBe('12-b');
  dispatch(conference.jitsiParticipantLeft({participant}));
  // Further keys may be present here: the statistics also hold null for 13-c by now.
  expect(call()).toMatchObject({
    participant: new Map(),
    track: new Map(),
    largeVideo: {participantId: null},
    stats: {connection: {'12-b': null}},
  });
});

it('a session’s end forgets the camera’s zoom, and keeps what was chosen before the call', () => {
  const {dispatch, getState} = start();
  const routes = ['Speaker', 'Phone'].map(name => ({name, type: name, selected: false}));
  dispatch(conference.setCameraMaxZoom(400));
  dispatch(conference.setCameraSettings({zoom: 1.2, flash: true}));
  dispatch(conference.togglePreviewVideo({trackId: 'a', muted: true}));
  dispatch(conference.setAudioRoutes(routes));
  dispatch(conference.setAudioRoute('Phone'));
  expect(getState().cameraSettings).toEqual({zoom: 1.2, flash: true, maxZoom: 400});
  expect(getState().session.preCall.audioRoutes.map(({selected}) => selected)).toEqual([
    false,
    true,
  ]);
  // Ending the session empties the routes but leaves preCallSettings, which is why isVideoMuted is
  // still true below.
  dispatch(closeSessionSuccess());
  expect(getState().cameraSettings).toEqual({zoom: 1, flash: false, maxZoom: 0});
  expect(getState().session.preCall).toEqual({
    audioRoutes: [],
    preCallSettings: {isAudioMuted: false, isVideoMuted: true},
  });
});

// An empty webrtcDomain falls through to the domain that the service names, while a filled one
// wins over it.
it.each([
  ['', 'bridge.example'],
  ['own.example', 'own.example'],
])('with the bridge "%s" set by hand calls go to %s', (webrtcDomain, domain) => {
  setGlobalConfig({webrtcDomain, appName: 'App'} as never);
  const {dispatch, getState} = startStore({workflows: [defaultJitsiConfigSaga]});
  const data = {hosts: {domain: 'bridge.example', other: 1}, p2p: {enabled: true}};
  dispatch(getJitsiConfigSuccess({request: undefined, response: {status: 200, data}}));
  expect(getState().defaultJitsiConfig).toMatchObject({
    p2p: {enabled: true},
    bosh: `https://${domain}/http-bind`,
    hosts: {domain, focus: `focus.${domain}`, muc: `conference.${domain}`},
    applicationName: 'App',
  });
  // The saga replaces hosts as a whole instead of merging it, so further hosts of the service are
  // dropped.
  expect(getState().defaultJitsiConfig?.hosts).not.toHaveProperty('other');
});
