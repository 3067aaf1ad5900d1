/** What plays right now, and counts on the mode that it has set. */
const users = new Set<object>();

/** The phone has one audio mode for the whole app. Gives the way to let go of it. */
export const holdAudioMode = () => {
  const user = {};
  users.add(user);
  return () => {
    users.delete(user);
  };
};

/** Whoever only wants to add a short sound leaves the mode alone then. */
export const isAudioModeHeld = () => users.size > 0;
