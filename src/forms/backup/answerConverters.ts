import type {BackupAnswer, FormAnswerRequest, QuestionStatus} from '@/core/records/answer';
import {StatusType} from '@/core/records/form';

// A record that is joined to the phone's copy replaces only the fields that it has. So each of these
// sets what its source knows, and nothing else.

export type ServerFormAnswer = {
  FormControlId: number;
  TabsIds?: number[] | null;
  ContentFormId: number;
  Value?: string | null;
  SelectedOptions?: number[] | null;
  FormAnswerStatus: number;
  IsDeleted?: boolean;
  CreatedOn: string;
  PageId?: number | null;
};

export type ServerQuestionStatus = Pick<
  ServerFormAnswer,
  'FormControlId' | 'TabsIds' | 'ContentFormId' | 'FormAnswerStatus'
>;

export type SignalRAnswer = {
  UserId: number;
  ContentFormId: number;
  FormControlId: number;
  FormTabAnswers?: {FormTabId: number}[] | null;
  Value?: string | null;
  FormAnswerStatus: number;
  CreatedOn: string;
  SelectedOptions?: {Id: number}[] | null;
};

/** A question has one answer under each choice of tabs: "42_7-9". */
export const answerIdMapper = (controlId: number, tabsIds?: readonly number[] | null) =>
  `${controlId}_${(tabsIds ?? []).join('-')}`;

export const formAnswerListMapper = ({data}: {data: ServerFormAnswer[]}): BackupAnswer[] =>
  data.map(answer => ({
    answerId: answerIdMapper(answer.FormControlId, answer.TabsIds),
    contentFormId: answer.ContentFormId,
    tabsIds: answer.TabsIds ?? [],
    controlId: answer.FormControlId,
    value: answer.Value,
    optionIds: answer.SelectedOptions ?? [],
    status: answer.FormAnswerStatus,
    isDeleted: answer.IsDeleted,
    createdOn: answer.CreatedOn,
    pageId: answer.PageId,
  }));

/** The hub doesn't say on which page: the copy keeps the one it knows. */
export const convertSignalRAnswerToBackupAnswer = (answer: SignalRAnswer): BackupAnswer => {
  const tabsIds = (answer.FormTabAnswers ?? []).map(({FormTabId}) => FormTabId);
  return {
    answerId: answerIdMapper(answer.FormControlId, tabsIds),
    contentFormId: answer.ContentFormId,
    tabsIds,
    controlId: answer.FormControlId,
    value: answer.Value,
    optionIds: (answer.SelectedOptions ?? []).map(({Id}) => Id),
    status: answer.FormAnswerStatus,
    isDeleted: false,
    createdOn: answer.CreatedOn,
  };
};

/** An answer that was given on this phone, before the service has it. */
export const convertAnswerRequestToBackupAnswer = (answer: FormAnswerRequest): BackupAnswer => ({
  answerId: answerIdMapper(answer.FormControlId, answer.FormTabsIds),
  contentFormId: answer.ContentFormId,
  tabsIds: answer.FormTabsIds ?? [],
  controlId: answer.FormControlId,
  value: answer.Value,
  optionIds: answer.OptionsIds ?? [],
  status: StatusType.NotSaved,
  isDeleted: false,
  createdOn: answer.CreatedOn,
  pageId: answer.PageId,
});

export const convertBackupAnswerToQuestionStatus = (answer: BackupAnswer): QuestionStatus => ({
  questionId: answer.answerId,
  contentFormId: answer.contentFormId,
  tabsIds: answer.tabsIds,
  controlId: answer.controlId,
  status: answer.status,
});

export const questionStatusMapper = ({data}: {data: ServerQuestionStatus[]}): QuestionStatus[] =>
  data.map(question => ({
    questionId: answerIdMapper(question.FormControlId, question.TabsIds),
    contentFormId: question.ContentFormId,
    tabsIds: question.TabsIds ?? [],
    controlId: question.FormControlId,
    status: question.FormAnswerStatus,
  }));
