/** Answers true when it has dealt with the press; otherwise the next older listener is asked. */
export type BackListener = () => boolean;

/** The last listener added is asked first. Returns the way to stop listening. */
export type OnBackPress = (listener: BackListener) => () => void;
