/** The way into the session's call, in the headers of the session's screens. */
export const GoToCallButtonContainer = () => null;
