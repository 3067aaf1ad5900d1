import {apiFetch} from '@/core/api/apiFetch';
import {type FetchRetryResult, fetchRetry} from '@/core/api/fetchRetry';
import {readTime} from '@/core/helpers/dates';
import type {AnswerQueueItem, FormAnswerRequest} from '@/core/records/answer';
import type {ServerFormAnswer} from '@/forms/backup/answerConverters';
import {formsRequests} from '@/forms/formsRequests';

const getTabsKey = (tabsIds?: readonly number[] | null) => [...(tabsIds ?? [])].sort().join();

type SentAnswer = Pick<ServerFormAnswer, 'FormAnswerStatus'>;
type ListedAnswer = SentAnswer & {
  PageId: number | null;
  CreatedOn: string;
  FormTabAnswers?: {FormTabId: number}[];
};

const ANSWERS_A_PAGE = 25;

/** Looks through all that the user has ever answered to the question, the latest first. */
const findInHistory = async (
  answer: FormAnswerRequest,
  skip = 0,
): Promise<SentAnswer | undefined> => {
  const {data} = await apiFetch<ListedAnswer[]>({
    data: formsRequests.getFormAnswersByQuestionControlRequest({
      contentFormId: answer.ContentFormId,
      controlId: answer.FormControlId,
      userId: answer.UserId,
      skip,
      take: ANSWERS_A_PAGE,
      statuses: [],
    }),
  });
  const found = data.find(
    ({PageId, CreatedOn, FormTabAnswers = []}) =>
      PageId === answer.PageId &&
      readTime(CreatedOn) === readTime(answer.CreatedOn) &&
      getTabsKey(FormTabAnswers.map(({FormTabId}) => FormTabId)) === getTabsKey(answer.FormTabsIds),
  );
  return found || data.length < ANSWERS_A_PAGE ? found : findInHistory(answer, skip + data.length);
};

/**
 * What the service has made of an answer: the same question, tabs, page and moment, as nobody answers
 * twice in one millisecond. Its list names only the answer to a question that came last; any other,
 * perhaps an older one that had to be tried again, hides those before it.
 */
const findStored = async (answer: FormAnswerRequest): Promise<SentAnswer | undefined> => {
  const {ContentId, UserId} = answer;
  const {data} = await apiFetch<ServerFormAnswer[]>({
    data: formsRequests.syncBackupFormAnswersApiRequest({contentId: ContentId, userId: UserId}),
  });
  const last = Array.from(data).find(
    stored =>
      stored.ContentFormId === answer.ContentFormId &&
      stored.FormControlId === answer.FormControlId &&
      getTabsKey(stored.TabsIds) === getTabsKey(answer.FormTabsIds),
  );
  const isIt =
    last?.PageId === answer.PageId && readTime(last.CreatedOn) === readTime(answer.CreatedOn);
  return isIt ? last : findInHistory(answer);
};

/**
 * Brings an answer to the service exactly once. `mayBeDone`: it was sent before, and nobody knows what
 * became of it.
 */
export const sendAnswer = (
  item: AnswerQueueItem,
  mayBeDone: boolean,
): Promise<FetchRetryResult<SentAnswer>> =>
  fetchRetry(formsRequests.addFormAnswerRequest(item), {
    mayBeDone,
    findResult: () => findStored(item.answer),
  });
