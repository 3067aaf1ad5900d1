/** The commands that participants of a call send each other, in all clients of the service. */
export const JitsiEvent = {
  TAKING_SNAPSHOT: 'conference.takingSnapshot',
  USER_SCREENSHARING_STATUS_ON: 'conference.screenShareOn',
  USER_SCREENSHARING_STATUS_OFF: 'conference.screenShareOff',
  ALL_USERS_MUTED: 'conference.allUsersMute',
  REMOTE_USER_MUTED_AUDIO: 'REMOTE_USER_MUTED_AUDIO',
  SNAPSHOT_CREATED: 'conference.snapshotCreated',
  SNAPSHOT_CANCELLED: 'conference.snapshotCancelled',
  SEND_GEOPOSITION: 'conference.sendGeoPosition',
  SET_REMOTE_USER_VIDEO_STATE: 'conference.setRemoteUserVideoState',
  SET_REMOTE_USER_AUDIO_STATE: 'SET_REMOTE_USER_AUDIO_STATE',
  ON_RECORDER_VIDEO_ATTACHED: 'conference.onRecorderVideoAttached',
  ON_REMOTE_AUDIO_INDICATOR_UPDATED: 'conference.onRemoteAudioIndicatorUpdated',
} as const;

export type JitsiEvent = (typeof JitsiEvent)[keyof typeof JitsiEvent];
