/** A notice that the app itself puts into the phone's list, for instance for a missed call. */
export type Notice = {
  id: string;
  title: string;
  body?: string;
  data: Record<string, string>;
};

export type Notices = {
  /** The phone shows it after so many seconds, also when the app doesn't run any more by then. */
  show(notice: Notice, seconds: number): Promise<void>;
  /** Takes back one that the phone hasn't shown yet. */
  cancel(id: string): Promise<void>;
  /** The notice whose press started the app, if one did. */
  getInitialNotice(): Promise<Notice | null>;
  /** A press on a notice while the app runs. Presses on a notice's action buttons don't count. */
  onNoticePressed(listener: (notice: Notice) => void): () => void;
};
