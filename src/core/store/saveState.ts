/** `isThorough`: nothing stays of what an earlier save has kept. */
let save: (isThorough?: boolean) => Promise<boolean> = async () => true;

export const setStateSaver = (saver: typeof save) => {
  save = saver;
};

/**
 * For what must be on the disk before the next step: the app may end in the middle of it. Gives
 * whether it is there, as a full disk takes nothing.
 */
export const saveState = () => save();

/** A save keeps what was there before it, in case it fails. Only the next one lets it go. */
export const saveWithoutLeftovers = async () => (await save()) && save(true);

const PAUSE = 1000;

/** Gives a full disk some time: the system often makes room by itself. */
export const saveStateSurely = async (tries = 8): Promise<boolean> => {
  if (await save()) {
    return true;
  }
  if (tries <= 1) {
    return false;
  }
  await new Promise(resolve => setTimeout(resolve, PAUSE));
  return saveStateSurely(tries - 1);
};
