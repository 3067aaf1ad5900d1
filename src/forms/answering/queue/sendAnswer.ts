import {apiFetch} from '@/core/api/apiFetch';
import {readMoment} from '@/core/helpers/dates';
import type {AnswerQueueItem, FormAnswerRequest} from '@/core/records/answer';
import type {ServerFormAnswer} from '@/forms/backup/answerConverters';
import {formsRequests} from '@/forms/formsRequests';
import {type FetchRetryResult, fetchRetry} from '@/sync/upload/fetchRetry';

const getTabsKey = (tabsIds?: readonly number[] | null) => [...(tabsIds ?? [])].sort().join();

/** The same question, tabs, page and moment: nobody answers twice in one millisecond. */
const findStored = (list: ServerFormAnswer[], answer: FormAnswerRequest) =>
  Array.from(list).find(
    stored =>
      stored.ContentFormId === answer.ContentFormId &&
      stored.FormControlId === answer.FormControlId &&
      stored.PageId === answer.PageId &&
      getTabsKey(stored.TabsIds) === getTabsKey(answer.FormTabsIds) &&
      readMoment(stored.CreatedOn)?.getTime() === readMoment(answer.CreatedOn)?.getTime(),
  );

const requestAnswers = ({ContentId, UserId}: FormAnswerRequest) =>
  formsRequests.syncBackupFormAnswersApiRequest({contentId: ContentId, userId: UserId});

type SentAnswer = Pick<ServerFormAnswer, 'FormAnswerStatus'>;

/**
 * Brings an answer to the service exactly once. `mayBeThere`: it was sent before and nobody knows what
 * became of it, so the service's own list is looked through first.
 */
export const sendAnswer = async (
  item: AnswerQueueItem,
  mayBeThere: boolean,
): Promise<FetchRetryResult<SentAnswer>> => {
  const {answer} = item;
  if (mayBeThere) {
    const look = await fetchRetry<ServerFormAnswer[]>(requestAnswers(answer));
    if (look.isError) {
      return look;
    }
    const stored = findStored(look.data, answer);
    if (stored) {
      return {status: 200, data: stored};
    }
  }
  return fetchRetry(formsRequests.addFormAnswerRequest(item), {
    findResult: async () => {
      const {data} = await apiFetch<ServerFormAnswer[]>({data: requestAnswers(answer)});
      return findStored(data, answer);
    },
  });
};
