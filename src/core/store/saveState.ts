let save: () => Promise<void> = async () => undefined;

export const setStateSaver = (saver: typeof save) => {
  save = saver;
};

/** For what must be on the disk before the next step: the app may end in the middle of it. */
export const saveState = () => save();
