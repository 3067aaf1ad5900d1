import type {Action, UnknownAction} from '@reduxjs/toolkit';
import {all, call, put, select, take} from 'typed-redux-saga';
import type {RootState} from '@/core/store/rootReducer';

type Answer = {type: string; match: (action: Action) => boolean};

type QueueRun<Item> = {
  queueActionsList: readonly Item[];
  requestAction: (item: Item) => UnknownAction;
  successAction: Answer;
  failAction: Answer;
  /** Put when the last item is through, or nothing can go on. */
  stopHandleAction: () => UnknownAction;
  /** Takes "3/10". */
  setUploadStateAction: (position: string) => UnknownAction;
  /** The answer to another item, such as one of an earlier run, ends no wait. */
  isAnswerTo?: (item: Item, answer: Action) => boolean;
  /** What was deleted or replaced since the run began is passed over. */
  isStillWaiting?: (item: Item, state: RootState) => boolean;
};

/** One run over a queue: each item goes when the one before it has been answered. */
export const handleQueue = <Item>({
  queueActionsList,
  requestAction,
  successAction,
  failAction,
  stopHandleAction,
  setUploadStateAction,
  isAnswerTo = () => true,
  isStillWaiting = () => true,
}: QueueRun<Item>) => {
  function* send(item: Item, position: string) {
    yield* put(requestAction(item));
    yield* put(setUploadStateAction(position));
  }

  return function* run() {
    try {
      for (const [index, item] of queueActionsList.entries()) {
        if (isStillWaiting(item, yield* select())) {
          // The wait comes first, or an answer in the same turn would be missed.
          yield* all([
            take(
              (action: Action) =>
                (successAction.match(action) || failAction.match(action)) &&
                isAnswerTo(item, action),
            ),
            call(send, item, `${index + 1}/${queueActionsList.length}`),
          ]);
        }
      }
    } catch (thrown) {
      console.warn('The queue stopped', thrown);
    }
    yield* put(stopHandleAction());
  };
};
