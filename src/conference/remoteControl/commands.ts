import type {JitsiConference} from '@/platform/conferencing/types';
import {JitsiEvent} from './jitsiEvents';

/** All clients of the service write and read it so. */
const COMMAND_NAMESPACE_PREFIX = 'http://jitsi.org/jitmeet/';

const send = (
  conference: JitsiConference,
  name: JitsiEvent,
  userId: number,
  attributes: Record<string, unknown>,
) =>
  conference.sendCommandOnce(name, {
    value: String(userId),
    attributes: {xmlns: `${COMMAND_NAMESPACE_PREFIX}${name}`, ...attributes},
    children: [],
  });

const createSnapshotId = () => `g_${crypto.randomUUID()}`;

// What the presenter asks of the phone of one participant

export const sendRemoteSnapshotCommand = (
  conference: JitsiConference,
  targetUserId: number,
  sourceUserId: number,
) =>
  send(conference, JitsiEvent.TAKING_SNAPSHOT, targetUserId, {
    sourceUserId,
    targetUserId,
    timeStamp: new Date(),
    snapshotId: createSnapshotId(),
  });

/** True switches the camera on. */
export const sendRemoteUserVideoStateCommand = (
  conference: JitsiConference,
  userId: number,
  videoState: boolean,
) => send(conference, JitsiEvent.SET_REMOTE_USER_VIDEO_STATE, userId, {videoState});

/** True switches the microphone on. */
export const sendRemoteUserAudioStateCommand = (
  conference: JitsiConference,
  userId: number,
  audioState: boolean,
) => send(conference, JitsiEvent.SET_REMOTE_USER_AUDIO_STATE, userId, {audioState});
