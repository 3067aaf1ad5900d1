import {weakMapMemoize} from '@reduxjs/toolkit';
import {arrayToMapById} from '@/core/helpers/collections';
import type {
  BackupAnswer,
  BackupDataState,
  FormCounterValue,
  QuestionStatus,
} from '@/core/records/answer';
import {
  type ContentForm,
  type FormControl,
  type FormCounter,
  StatusType,
} from '@/core/records/form';
import {compareOrder} from '@/forms/compareOrder';
import {checkTabsEquality} from '@/sync/checkTabsEquality';
import {filteredQuestionsStatusesMapper} from './questionsFilter';

export type BackupCopies<Item> = ReadonlyMap<number | string, BackupDataState<Item>>;

export type FormElement = FormControl | FormCounter;

export const isCounter = (element: FormElement): element is FormCounter => 'counterId' in element;

export const getElementKey = (element: FormElement) =>
  isCounter(element) ? element.counterId : String(element.controlId);

type OfForm = BackupAnswer | QuestionStatus;

/** A session can hold thousands of answers; a screen asks for those of one form again and again. */
const groupByForm = weakMapMemoize(<Item extends OfForm>(items: readonly Item[]) => {
  const forms = new Map<number, Item[]>();
  for (const item of items) {
    const others = forms.get(item.contentFormId);
    if (others) {
      others.push(item);
    } else {
      forms.set(item.contentFormId, [item]);
    }
  }
  return forms;
}) as <Item extends OfForm>(items: readonly Item[]) => ReadonlyMap<number, Item[]>;

/** `waiting`: what the service doesn't have yet, which lies over what it has. */
const ofForm = <Item extends OfForm>(
  copies: BackupCopies<Item>,
  waiting: readonly Item[],
  contentId: number,
  tabsIds: readonly number[],
  contentFormId: number,
) =>
  arrayToMapById(
    [
      ...(groupByForm(copies.get(contentId)?.data ?? []).get(contentFormId) ?? []),
      ...waiting.filter(one => one.contentFormId === contentFormId),
    ].filter(one => checkTabsEquality(one.tabsIds, tabsIds)),
    ({controlId}) => controlId,
  );

/** The user's answers in one form under the chosen tabs, by question. */
export const getAnswers: typeof ofForm<BackupAnswer> = ofForm;
/** How the questions of one form stand under the chosen tabs, by question. */
export const getQuestionStatuses: typeof ofForm<QuestionStatus> = ofForm;

/** The form's counters, and those of its questions whose group the user wants to see. */
export const getControls = (
  {controls, counters}: ContentForm,
  questionStatuses: ReadonlyMap<number, QuestionStatus>,
  groups: readonly string[],
): FormElement[] => {
  const shown = new Set(filteredQuestionsStatusesMapper(groups));
  return [...controls, ...counters]
    .sort(compareOrder)
    .filter(
      element =>
        isCounter(element) ||
        shown.has(questionStatuses.get(element.controlId)?.status ?? StatusType.Empty),
    );
};

/** How often each counted thing was found, in the way in which its counter counts. */
export const groupCoutersByAiObjects = (
  counters: readonly FormCounter[],
  values: readonly FormCounterValue[],
) =>
  new Map(
    counters.map(({aiObjectId, countObjects}) => {
      const value = values.find(one => one.aiObjectId === aiObjectId);
      const count = countObjects ? value?.objectsPerSessionCount : value?.classesPerSessionCount;
      return [aiObjectId, count ?? 0];
    }),
  );

export const getCounters = (
  counters: readonly FormCounter[],
  copies: BackupCopies<FormCounterValue>,
  contentId: number,
): Map<number, number> => {
  const copy = copies.get(contentId);
  return copy ? groupCoutersByAiObjects(counters, copy.data) : new Map();
};

/** The first tab of each panel, in the order of the panels. */
export const getDefaultTabs = (form: ContentForm | undefined): number[] =>
  [...(form?.tabspanels ?? [])].sort(compareOrder).flatMap(({tabs}) => tabs[0]?.tabId ?? []);
