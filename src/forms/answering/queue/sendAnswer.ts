import {call, put, select} from 'typed-redux-saga';
import {noteSendingOfAnswer} from '@/core/actions/queueActions';
import {apiFetch} from '@/core/api/apiFetch';
import {fetchRetry, mayStillAct} from '@/core/api/fetchRetry';
import {readTime} from '@/core/helpers/dates';
import type {AnswerQueueItem, FormAnswerRequest} from '@/core/records/answer';
import {saveStateSurely} from '@/core/store/saveState';
import {callWhileWanted} from '@/core/store/workflows';
import type {ServerFormAnswer} from '@/forms/backup/answerConverters';
import {formsRequests} from '@/forms/formsRequests';
import {isReplacedSelector} from './answerTurns';

const getTabsKey = (tabsIds?: readonly number[] | null) => [...(tabsIds ?? [])].sort().join();

/** What the service tells of an answer that it has. */
export type SentAnswer = Pick<ServerFormAnswer, 'FormAnswerStatus'>;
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
 * Brings an answer to the service exactly once. One that a newer one has replaced isn't sent any more;
 * then this only finds out what became of it.
 */
export function* sendAnswer(item: AnswerQueueItem) {
  const request = formsRequests.addFormAnswerRequest(item);
  const tries = (yield* select(isReplacedSelector, item)) ? 0 : undefined;
  const {isUnsent, sentAt = isUnsent ? undefined : 0} = item;
  if (tries !== 0 && !mayStillAct(request, sentAt)) {
    // On the disk before it leaves: the next run, or the next start of the app, must look for it first.
    yield* put(noteSendingOfAnswer({item, sentAt: Date.now()}));
    yield* call(saveStateSurely);
  }
  return yield* callWhileWanted(signal =>
    fetchRetry<SentAnswer>(request, {
      tries,
      findResult: () => findStored(item.answer),
      sentAt,
      comesBack: true,
      signal,
    }),
  );
}
