/** Follows the phone when the sound of a call moves to another speaker. There are no calls yet. */
export const AudioRoutesEvents = () => null;
