import {SHOULD_AUTOBATCH, type UnknownAction} from '@reduxjs/toolkit';
import {all, call, put, take} from 'typed-redux-saga';
import {appError} from '@/core/actions/appActions';

// biome-ignore lint/suspicious/noExplicitAny: a workflow yields whatever its effects answer
export type Workflow<Args extends unknown[] = []> = (...args: Args) => Generator<any, any, any>;

/** Whatever was thrown, as an error with a name and a message. */
export const toError = (thrown: unknown): Error =>
  thrown instanceof Error ? thrown : new Error(String(thrown));

/**
 * An error that escapes a handler ends its watcher: the button stays dead until the app restarts.
 * A guarded handler reports the error and leaves the watcher alive.
 */
export const guarded = <Args extends unknown[]>(workflow: Workflow<Args>): Workflow<Args> =>
  function* (...args: Args) {
    try {
      return yield* call(workflow, ...args);
    } catch (thrown) {
      const {name, message} = toError(thrown);
      yield* put(appError({name, message}));
    }
  };

/**
 * For an action that is put for each of many items: the screens are drawn once when all have come, not
 * for each.
 */
export const oneOfMany = <Action extends UnknownAction & {meta?: object}>(action: Action) => ({
  ...action,
  meta: {...action.meta, [SHOULD_AUTOBATCH]: true},
});

/** Gives a call a signal that ends it with its workflow: after that its answer is of no use. */
export function* callWhileWanted<Result>(work: (signal: AbortSignal) => Promise<Result>) {
  const controller = new AbortController();
  try {
    return yield* call(work, controller.signal);
  } finally {
    // Nothing may be yielded here: a workflow that delegates to this one would go on after its cancellation.
    controller.abort();
  }
}

// biome-ignore lint/suspicious/noExplicitAny: any creator will do; its action type is kept
type AnyActionCreator = ((...args: any[]) => UnknownAction) & {type: string};

/**
 * Puts an action and gives the first answer. The wait is in place before the action is put, so an
 * answer that comes in the same turn is not missed.
 */
export function* putAndWait<Answers extends AnyActionCreator[]>(
  action: UnknownAction,
  ...answers: Answers
) {
  const {answer} = yield* all({
    answer: take(answers.map(({type}) => type)),
    request: put(action),
  });
  return answer as ReturnType<Answers[number]>;
}
