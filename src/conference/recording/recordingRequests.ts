import type {RequestBuilders} from '@/core/api/apiTypes';

/** The last part of each request's path. */
export const recordingRequestActions = {
  PrepareRecording: 'PrepareRecording',
  StatusRecording: 'StatusRecording',
  StartRecording: 'StartRecording',
  StopRecording: 'StopRecording',
  PauseRecording: 'PauseRecording',
  ContinueRecording: 'ContinueRecording',
} as const;

export type RecordingStep = keyof typeof recordingRequestActions;

/** Names one recording to the service. */
export type RecordingData = {
  /** The session, until the service has answered with a name of its own for it. */
  contentId: unknown;
  serverName: string;
  recordId: number;
  selectedUserId: number | null;
};

export const recordingRequests = {
  postRecordingDataRequest: ({action, data}: {action: RecordingStep; data: RecordingData}) => ({
    method: 'post',
    url: `/api/recording/${action}`,
    data,
  }),
} satisfies RequestBuilders;
