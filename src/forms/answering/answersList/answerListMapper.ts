import {writeFullTime} from '@/core/helpers/dates';
import type {ContentUser} from '@/core/records/contentUser';
import type {FormControl} from '@/core/records/form';
import type {SessionPage} from '@/core/records/page';

export type ServerListedAnswer = {
  Id: number;
  Value?: string | null;
  SelectedOptions?: {Value: string}[] | null;
  UserId: number;
  CreatedOn: string;
  PageId: number;
  FormControlId: number;
  FormName: string;
  Label?: string | null;
  FormTabAnswers?: {FormTabId: number; FormTabName: string}[] | null;
  FormAnswerStatus: number;
};

/** One answer, anybody's, as lists of answers show it. */
export type FormAnswerListItem = {
  id: number;
  /** Texts to show: those of the ticked options, or the one that was written. */
  value: string[];
  userId: number;
  createdOn: string;
  pageId: number;
  /** Absent when the page has left the session. */
  page?: SessionPage;
  formControlId: number;
  formName: string;
  question?: string;
  formTabAnswers: {formTabId: number; formTabName: string}[];
  /** One of `StatusType`. */
  formAnswerStatus: number;
  userName?: string;
};

const moment = /^\d{4}-\d{2}-\d{2}T\d{2}:\d{2}:\d{2}.*Z$/;

const showValue = (value: string) => (moment.test(value) ? writeFullTime(value) : value);

export const answerListMapper = (
  answers: ServerListedAnswer[],
  pages: ReadonlyMap<number, SessionPage>,
  users: ReadonlyMap<number, ContentUser> | null,
  questions?: ReadonlyMap<number, FormControl>,
): FormAnswerListItem[] =>
  answers.map(answer => {
    const values = answer.SelectedOptions?.length
      ? answer.SelectedOptions.map(({Value}) => Value)
      : [answer.Value ?? ''];
    return {
      id: answer.Id,
      value: values.map(showValue),
      userId: answer.UserId,
      createdOn: answer.CreatedOn,
      pageId: answer.PageId,
      page: pages.get(answer.PageId),
      formControlId: answer.FormControlId,
      formName: answer.FormName,
      question: answer.Label || questions?.get(answer.FormControlId)?.label,
      formTabAnswers: (answer.FormTabAnswers ?? []).map(({FormTabId, FormTabName}) => ({
        formTabId: FormTabId,
        formTabName: FormTabName,
      })),
      formAnswerStatus: answer.FormAnswerStatus,
      userName: users?.get(answer.UserId)?.Name,
    };
  });
