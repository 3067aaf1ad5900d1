import {isAnswered} from '../describeAnswer';
import type {KeptAnswer, UnsentAnswer} from './keptAnswers';

/** No letter waits for the store, and an app that crashes takes no more than the last words along. */
const TYPING_PAUSE = 500;

/**
 * What the user has changed on a screen and not yet submitted. It stands outside the screen's state, so
 * that a letter typed into one question draws none of the others. `keep` gets it at each pause.
 */
export const createUnsentAnswers = (
  kept: readonly KeptAnswer[],
  keep: (answers: KeptAnswer[]) => void,
) => {
  const answers = new Map(kept.map(answer => [answer.FormControlId, answer]));
  const listeners = new Set<() => void>();
  let timer: ReturnType<typeof setTimeout> | undefined;

  const tell = () => {
    for (const listener of listeners) {
      listener();
    }
  };
  /** Without a question that isn't answered, such as by an emptied text. */
  const getAnswers = () => [...answers.values()].filter(isAnswered);
  const stopWaiting = () => {
    clearTimeout(timer);
    timer = undefined;
  };
  const keepNow = () => {
    if (timer !== undefined) {
      stopWaiting();
      keep(getAnswers());
    }
  };
  const forget = () => {
    stopWaiting();
    keep([]);
  };

  return {
    subscribe: (listener: () => void) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    /** In the order in which the user came to them. */
    getAnswers,
    hasAnswers: () => getAnswers().length > 0,
    /** What the control of a question holds, once the user has touched it. */
    getGiven: (controlId: number) => answers.get(controlId),
    set: (answer: UnsentAnswer) => {
      answers.delete(answer.FormControlId);
      answers.set(answer.FormControlId, {...answer, createdOn: new Date().toISOString()});
      clearTimeout(timer);
      timer = setTimeout(keepNow, TYPING_PAUSE);
      tell();
    },
    /** Doesn't wait for the pause. */
    keepNow,
    /** The screen still shows them while it goes. */
    forget,
    clear: () => {
      answers.clear();
      forget();
      tell();
    },
  };
};

export type UnsentAnswers = ReturnType<typeof createUnsentAnswers>;
