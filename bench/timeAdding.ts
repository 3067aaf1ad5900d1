import {addActionToAnswersQueue, addPageToPagesQueue} from '@/core/actions/queueActions';
import type {AnswerQueueItem} from '@/core/records/answer';
import type {FakePage} from '@/core/records/page';
import {rootReducer} from '@/core/store/rootReducer';

const ROUNDS = 2001;

let lastId = 0;
const create = {
  page: () => {
    lastId += 1;
    return addPageToPagesQueue({pageId: lastId, contentId: 1} as FakePage);
  },
  answer: () => {
    lastId += 1;
    const answer = {FormControlId: lastId, FormTabsIds: [1, 2], PageId: 1, Value: 'Yes'};
    return addActionToAnswersQueue({answer, answerInfo: {}} as unknown as AnswerQueueItem);
  },
};

/** The time that the client's whole state takes for one more item. */
export const timeAdding = (kind: keyof typeof create, size: number) => {
  let state = rootReducer(undefined, {type: 'START'});
  for (let count = 0; count < size; count += 1) {
    state = rootReducer(state, create[kind]());
  }
  const times = Array.from({length: ROUNDS}, () => {
    const action = create[kind]();
    const start = performance.now();
    rootReducer(state, action);
    return performance.now() - start;
  });
  return times.sort((one, other) => one - other)[ROUNDS >> 1];
};
