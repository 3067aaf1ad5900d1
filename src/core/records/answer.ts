import type {SessionPage} from './page';

/** What a control hands over when its value changes: a text, or the ids of the ticked options. */
export type ControlAnswer = {
  FormControlId: number;
  Label: string;
  Value?: string | null;
  OptionId?: number[];
};

/** The signed-in user's answer to one question under one choice of tabs, as the phone keeps it. */
export type BackupAnswer = {
  /** "42_7-9": question 42 under the tabs 7 and 9 */
  answerId: string;
  contentFormId: number;
  tabsIds: number[];
  controlId: number;
  value?: string | null;
  optionIds: number[];
  /** One of `StatusType`. */
  status: number;
  isDeleted?: boolean;
  createdOn?: string;
  pageId?: number | null;
};

/** How a question stands under one choice of tabs. */
export type QuestionStatus = {
  questionId: string;
  contentFormId: number;
  tabsIds: number[];
  controlId: number;
  status: number;
};

/** How often a thing was found in the session so far. */
export type FormCounterValue = {
  counterValueId: string;
  aiObjectId: number;
  classesPerSessionCount: number;
  objectsPerSessionCount: number;
};

/** What the phone keeps of one kind of a session's form data. */
export type BackupDataState<Item> = {
  /** When the last load from the service began; null before the first one. */
  lastUpdate: string | null;
  data: Item[];
};

/** By the session's id. */
export type BackupMap<Item> = Record<string, BackupDataState<Item>>;

/** What the choice of pages shows of the answers to the chosen question on one page. */
export type PageAnswerMark = {
  /** The signed-in user's. The page has a mark for anybody's answer. */
  hasOwnAnswer: boolean;
  /** It still waits on this phone. */
  isOfflineOwnAnswer?: boolean;
};

/** What the list of failed uploads tells of an answer. */
export type AnswerInfo = {
  formName: string;
  label: string;
  value?: string | null;
  tab?: string;
  page?: SessionPage;
  /** The id that the answer's page had while it waited for its own upload. */
  oldPageId?: number | null;
  errorMessage?: string;
};

/** One answer of a submission. */
export type SubmittedFormAnswer = {
  formControlId?: number;
  answersData: ControlAnswer;
  /** The chosen page when absent. */
  answerPageId?: number;
  answerInfo: AnswerInfo;
};

/** One answer as the service takes it. */
export type FormAnswerRequest = {
  UserId: number;
  ContentId: number;
  ContentFormId: number;
  FormControlId: number;
  PageId: number | null;
  Value?: string | null;
  Timestamp: number;
  OptionsIds: number[];
  FormTabsIds: number[];
  CreatedOn: string;
};

/** An answer on its way to the service. */
export type AnswerQueueItem = {
  answer: FormAnswerRequest;
  answerInfo: AnswerInfo;
  /** The service can't have it yet. Any other may have arrived although its answer was lost. */
  isUnsent?: boolean;
  /** When it was last sent. Older versions of the app didn't store it. */
  sentAt?: number;
  /** It isn't sent any more, but may still arrive: until then a newer answer to its question waits. */
  isDiscarded?: boolean;
};
