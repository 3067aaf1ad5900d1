/** The service's account of one recording, in its own names. The phone passes it on as it came. */
export type RecordingStatus = {
  /** Usually one of `recordingStateStatus`. */
  State?: string;
  ErrorCode?: number;
  Id?: number;
  Server?: string;
  /** Later steps name it in place of the session. */
  Session?: unknown;
  /** Who is recorded. */
  SelectedUser?: number;
  /** In seconds since 1970 */
  StartDate?: number;
  /** Set when the step was refused. */
  status?: unknown;
};

export const recordingStateStatus = {
  ERROR: 'ERROR',
  PROCESSING: 'PROCESSING',
  READY: 'READY',
  /** A step is under way. */
  PENDING: 'PENDING',
  PAUSE: 'PAUSE',
} as const;
