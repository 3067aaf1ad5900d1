import {useCallback} from 'react';
import type {QuestionStatus} from '@/core/records/answer';
import type {ContentForm} from '@/core/records/form';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {useAppSelector} from '@/core/store/hooks';
import * as readers from './backupReaders';
import * as copies from './backupSelectors';
import {waitingAnswersSelector, waitingQuestionStatusesSelector} from './waitingAnswers';

const NO_SESSION = 0;
const noTabs: number[] = [];

/**
 * The open session's forms, answers and counters as the phone keeps them, with a network or without.
 * Each function stays the same until something that it reads has changed.
 */
export const useBackupFormData = () => {
  const contentId = useAppSelector(contentSelector)?.contentId ?? NO_SESSION;
  const groups = useAppSelector(copies.filteredQuestionsStatusesSelector);
  const forms = useAppSelector(copies.backupFormsMapSelector);
  const answers = useAppSelector(copies.backupFormAnswersMapSelector);
  const statuses = useAppSelector(copies.backupFormQuestionStatusesMapSelector);
  const counters = useAppSelector(copies.backupFormCountersValueMapSelector);
  const waitingAnswers = useAppSelector(waitingAnswersSelector);
  const waitingStatuses = useAppSelector(waitingQuestionStatusesSelector);

  return {
    getForm: useCallback(
      (contentFormId: number) =>
        forms.get(contentId)?.data.find(form => form.contentFormId === contentFormId),
      [forms, contentId],
    ),
    getControls: useCallback(
      (form: ContentForm | undefined, questionStatuses: ReadonlyMap<number, QuestionStatus>) =>
        form ? readers.getControls(form, questionStatuses, groups) : [],
      [groups],
    ),
    getQuestionStatuses: useCallback(
      (contentFormId: number, tabsIds: readonly number[] = noTabs) =>
        readers.getQuestionStatuses(statuses, waitingStatuses, contentId, tabsIds, contentFormId),
      [statuses, waitingStatuses, contentId],
    ),
    getAnswers: useCallback(
      (contentFormId: number, tabsIds: readonly number[] = noTabs) =>
        readers.getAnswers(answers, waitingAnswers, contentId, tabsIds, contentFormId),
      [answers, waitingAnswers, contentId],
    ),
    getCounters: useCallback(
      (form: ContentForm | undefined): Map<number, number> =>
        form ? readers.getCounters(form.counters, counters, contentId) : new Map(),
      [counters, contentId],
    ),
  };
};
