/** How an answer, its question or a whole form stands. */
export const StatusType = {
  /** Given on this phone; the service doesn't have it yet. */
  NotSaved: -1,
  Pending: 0,
  Approved: 1,
  Rejected: 2,
  Empty: 3,
  ApprovedByAI: 4,
  RejectedByAI: 5,
  ApprovedByReviewer: 6,
  RejectedByReviewer: 7,
} as const;

/** What a condition does when it fires. */
export const ConditionType = {AttachForm: 1} as const;

/** When the condition of a text question fires. */
export const ConditionTriggerType = {Equal: 1} as const;

/** How a form opens: one question a screen, or all on one. */
export const formViewModeTypes = {default: 0, listView: 1} as const;

/** The kind of a question. */
export const ControlType = {
  Textbox: 1,
  Textarea: 2,
  CheckboxList: 3,
  Radiobuttons: 4,
  Select: 5,
  Date: 8,
  DateTime: 9,
} as const;

/** What a text question holds. */
export const ControlContentType = {
  Basic: 0,
  Temprerature: 1,
  PhoneNumber: 2,
  Email: 3,
  QRCode: 4,
} as const;

export type FormCondition = {
  conditionId: number;
  type: number;
  /** The id of the form to attach, as text. */
  solution: string;
  triggerValue?: string | null;
  triggerType?: number | null;
};

export type FormControlOption = {
  optionId: number;
  order: number;
  value: string;
  conditions: FormCondition[];
};

/** What explains a question: a text and one picture or film. */
export type FormControlInfo = {
  description?: string | null;
  controlLable?: string | null;
  /** One of `ContentType`. */
  contentType: number;
  contentUrl?: string | null;
  thumbnailUrl?: string | null;
};

/** One question of a form. */
export type FormControl = {
  controlId: number;
  /** One of `ControlType`. */
  type: number;
  controlContentType: number;
  initialValue?: string | null;
  isRequired?: boolean;
  label: string;
  options: FormControlOption[];
  order: number;
  placeholder?: string | null;
  validationMessage?: string | null;
  info: FormControlInfo | null;
  conditions: FormCondition[];
};

/** How many things of a kind were found in the session's pictures, among a form's questions. */
export type FormCounter = {
  /** "12_7": thing 12 in form 7 */
  counterId: string;
  aiObjectId: number;
  countObjects: boolean;
  limit: number;
  formId: number;
  label: string;
  order: number;
};

/** A button of a form that asks the service to call an outside one. */
export type FormActionControl = {
  id: number;
  formId: number;
  label: string;
  tooltip?: string | null;
};

export type FormTab = {tabId: number; formTabPanelId: number; order: number; tabName: string};

/** One row of tabs. An answer belongs to one tab of each row. */
export type FormTabsPanel = {name: string; order: number; tabs: FormTab[]};

/** A form of a session. */
export type ContentForm = {
  /** The form within its session. */
  contentFormId: number;
  /** The tenant's form that it was made from. */
  formPrototypeId: number;
  formName: string;
  isDeleted: boolean;
  controls: FormControl[];
  counters: FormCounter[];
  tabspanels: FormTabsPanel[];
  /** One of `formViewModeTypes`. */
  formViewMode: number;
  actionControls: FormActionControl[];
  isSignatureEnabled: boolean;
  /** Taken off by the user; the service hasn't confirmed it yet. */
  isLocallyDeleted?: boolean;
};

export type FormStatus = {contentFormId: number; status: number};
