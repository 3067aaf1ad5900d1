/** Plays the short sound of a notice once. */
export type PlayNoticeSound = (options?: {
  /** Heard also while the phone is switched to silent. */
  isHeardInSilentMode?: boolean;
}) => void;
