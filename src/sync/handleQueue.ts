import type {Action, UnknownAction} from '@reduxjs/toolkit';
import {all, call, put, select, take} from 'typed-redux-saga';
import type {RootState} from '@/core/store/rootReducer';

type Answer = {type: string; match: (action: Action) => boolean};

type QueueRun<Item> = {
  /** What may go now, in its order: the run asks for each item anew, as the queue changes meanwhile. */
  itemsSelector: (state: RootState) => readonly Item[];
  getKey: (item: Item) => string | number;
  requestAction: (item: Item) => UnknownAction;
  successAction: Answer;
  failAction: Answer;
  /** The answer to another item, such as one of an earlier run, ends no wait. */
  isAnswerTo: (item: Item, answer: Action) => boolean;
  /** Put when nothing is left that this run hasn't tried, or nothing can go on. */
  stopHandleAction: () => UnknownAction;
  /** Takes "3/10". */
  setUploadStateAction: (position: string) => UnknownAction;
};

/** One run over a queue: each item goes when the one before it has been answered. */
export const handleQueue = <Item>({
  itemsSelector,
  getKey,
  requestAction,
  successAction,
  failAction,
  isAnswerTo,
  stopHandleAction,
  setUploadStateAction,
}: QueueRun<Item>) =>
  function* run() {
    const tried = new Set<string | number>();

    function* send(item: Item, left: number) {
      tried.add(getKey(item));
      yield* put(requestAction(item));
      yield* put(setUploadStateAction(`${tried.size}/${tried.size + left}`));
    }

    function* findNext() {
      return (yield* select(itemsSelector)).filter(item => !tried.has(getKey(item)));
    }

    try {
      for (let next = yield* findNext(); next.length > 0; next = yield* findNext()) {
        const [item, ...others] = next;
        // The wait comes first, or an answer in the same turn would be missed.
        yield* all([
          take(
            (action: Action) =>
              (successAction.match(action) || failAction.match(action)) && isAnswerTo(item, action),
          ),
          call(send, item, others.length),
        ]);
      }
    } catch (thrown) {
      console.warn('The queue stopped', thrown);
    }
    yield* put(stopHandleAction());
  };
