/** Answers true when it has dealt with the press; otherwise the next older listener is asked. */
export type BackListener = () => boolean;

/** The last listener added is asked first. Returns the way to stop listening. */
export type OnBackPress = (listener: BackListener) => () => void;

/**
 * What a press does that no listener has dealt with: one screen back. On a phone the navigation
 * library sees to it by itself; in a browser the navigation gives its own way back here.
 */
export type SetDefaultBack = (goBack: BackListener) => void;
