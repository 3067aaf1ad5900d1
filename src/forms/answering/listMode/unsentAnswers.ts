import type {ControlAnswer, SubmittedFormAnswer} from '@/core/records/answer';

type Draft = {
  /** What the control holds. */
  given: ControlAnswer;
  /** Ready to go; absent while the question isn't answered, such as by an emptied text. */
  answer?: SubmittedFormAnswer;
};

/**
 * What the user has changed on the screen of all questions and not yet submitted. It stands outside
 * the screen's state, so that a letter typed into one question draws none of the others.
 */
export const createUnsentAnswers = () => {
  const drafts = new Map<number, Draft>();
  const listeners = new Set<() => void>();
  const tell = () => {
    for (const listener of listeners) {
      listener();
    }
  };
  return {
    subscribe: (listener: () => void) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    /** In the order in which the user came to them. */
    getAnswers: () => [...drafts.values()].flatMap(({answer}) => answer ?? []),
    hasAnswers: () => [...drafts.values()].some(({answer}) => answer),
    getGiven: (controlId: number) => drafts.get(controlId)?.given,
    isTouched: (controlId: number) => drafts.has(controlId),
    set: (controlId: number, draft: Draft) => {
      drafts.delete(controlId);
      drafts.set(controlId, draft);
      tell();
    },
    clear: () => {
      drafts.clear();
      tell();
    },
  };
};

export type UnsentAnswers = ReturnType<typeof createUnsentAnswers>;
