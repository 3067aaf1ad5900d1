/** What a question or an answer to it sets off. */
export type Condition = {
  Id: number;
  /** 1: attach the form whose id is the solution */
  Type: number;
  Solution: string;
  TriggerValue: string | null;
  /** 1: the text equals the trigger's */
  TriggerType: number | null;
};

export type Question = {
  Id: number;
  /** 1 text, 2 long text, 3 check boxes, 4 radio buttons, 5 list, 8 date, 9 date and time */
  ControlType: number;
  /** 0 plain, 1 temperature, 2 phone number, 3 e-mail, 4 code */
  Type: number;
  InitialValue: string | null;
  IsRequired: boolean;
  Label: string;
  Options: {Id: number; Order: number; Value: string; Conditions: Condition[]}[];
  Order: number;
  Placeholder: string;
  ValidationMessage: string;
  /** `Path` and `ThumbnailPath` are files of this service. */
  Info: {Description: string; Type: number; Path: string; ThumbnailPath: string} | null;
  Conditions: Condition[];
};

export type Counter = {
  AIObjectId: number;
  FormId: number;
  CountAIObjects: boolean;
  CounterLimit: number;
  Label: string;
  Order: number;
};

/** A button that calls somebody else's service, and what that one answers. */
export type FormAction = {
  Id: number;
  FormId: number;
  Label: string;
  Tooltip: string;
  reply: Record<string, unknown>[] | 'out of order';
};

export type TabsPanel = {
  Name: string;
  Order: number;
  Tabs: {Id: number; FormTabPanelId: number; Order: number; Value: string}[];
};

/** A form of a tenant, from which those of the sessions are made. */
export type FormPrototype = {
  id: number;
  tenantId: number;
  name: string;
  folderId: number | null;
  /** 0 one question after the other, 1 all on one screen */
  viewMode: 0 | 1;
  isSignatureEnabled: boolean;
  isHidingOtherUsers: boolean;
  controls: Question[];
  counters: Counter[];
  actions: FormAction[];
  tabspanels: TabsPanel[];
};

export type FormFolder = {
  id: number;
  tenantId: number;
  name: string;
  ownerId: number;
  publishedTenants: number[];
};

export type SessionForm = {id: number; contentId: number; prototypeId: number};

export type Answer = {
  id: number;
  contentId: number;
  contentFormId: number;
  controlId: number;
  userId: number;
  pageId: number | null;
  value: string | null;
  optionIds: number[];
  tabIds: number[];
  /** 0 pending, 1 approved, 2 rejected, 4 and 5 the same by AI, 6 and 7 by a reviewer */
  status: number;
  createdOn: string;
  isDeleted: boolean;
  /** When anything about it changed last. */
  changedOn: string;
};

/** One user's answers as they were when the record was made. */
export type FormRecord = {
  id: number;
  userId: number;
  createdOn: string;
  contentFormId: number;
  /** An SVG document; nothing when it isn't signed. */
  signature: string | null;
  answers: Answer[];
};

/** So many things of a kind were found in the pictures of a session, in so many classes. */
export type ObjectsCount = {contentId: number; objectId: number; classes: number; objects: number};
