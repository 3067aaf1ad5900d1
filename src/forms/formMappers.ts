/*
 * Turns the service's capitalised form records into the records the app works with.
 * `formListMapper` and `formStatusListMapper` take a whole reply and read its `data`; `formMapper`
 * builds one form and hands each nested list to a mapper of its own. Everything here is pure and
 * keeps the order in which the service sent things: sorting by `order` is left to the reader of
 * the result. Optional texts pass through as they come, so `null` and `undefined` both occur in
 * the mapped records.
 */
import type {
  ContentForm,
  FormActionControl,
  FormCondition,
  FormControl,
  FormControlInfo,
  FormCounter,
  FormStatus,
  FormTabsPanel,
} from '@/core/records/form';

// Every list of a form is always sent, also an empty one. A form that lacks one is no form: reading it
// fails, and the caller falls back to what the phone has.

type ServerCondition = {
  Id: number;
  Type: number;
  Solution: string;
  TriggerValue?: string | null;
  TriggerType?: number | null;
};

type ServerControlInfo = {
  Description?: string | null;
  ControlLabel?: string | null;
  Type: number;
  Url?: string | null;
  ThumbnailUrl?: string | null;
};

/**
 * Two fields sound alike: `ControlType` becomes `type`, while `Type` becomes `controlContentType`.
 * Swapping them would still compile, as both are numbers.
 */
type ServerControl = {
  Id: number;
  ControlType: number;
  Type: number;
  InitialValue?: string | null;
  IsRequired?: boolean;
  Label: string;
  Options: {Id: number; Order: number; Value: string; Conditions: ServerCondition[]}[];
  Order: number;
  Placeholder?: string | null;
  ValidationMessage?: string | null;
  Info?: ServerControlInfo | null;
  Conditions: ServerCondition[];
};

export type ServerFormCounter = {
  AIObjectId: number;
  FormId: number;
  CountAIObjects: boolean;
  CounterLimit: number;
  Label: string;
  Order: number;
};

type ServerFormAction = {Id: number; FormId: number; Label: string; Tooltip?: string | null};

type ServerTabsPanel = {
  Name: string;
  Order: number;
  Tabs: {Id: number; FormTabPanelId: number; Order: number; Value: string}[];
};

export type ServerForm = {
  ContentFormId: number;
  FormId: number;
  Name: string;
  IsDeleted?: boolean;
  FormViewMode: number;
  IsSignatureEnabled?: boolean;
  Controls: ServerControl[];
  Counters: ServerFormCounter[];
  Tabspanels: ServerTabsPanel[];
  Actions: ServerFormAction[];
};

export type ServerFormStatus = {Id: number; FormStatus: number};

/**
 * Serves both levels, the conditions of a control and those of a single option, so a new field has
 * to be added only here.
 */
const conditionsMapper = (conditions: ServerCondition[]): FormCondition[] =>
  conditions.map(condition => ({
    conditionId: condition.Id,
    type: condition.Type,
    solution: condition.Solution,
    triggerValue: condition.TriggerValue,
    triggerType: condition.TriggerType,
  }));

const controlInfoMapper = (info: ServerControlInfo): FormControlInfo => ({
  description: info.Description,
  controlLable: info.ControlLabel,
  contentType: info.Type,
  contentUrl: info.Url,
  thumbnailUrl: info.ThumbnailUrl,
});

/**
 * A missing `Info` becomes `null`, whereas a missing `Conditions` or `Options` throws and ends the
 * mapping of the whole list.
 */
const controlsMapper = (controls: ServerControl[]): FormControl[] =>
  controls.map(control => ({
    controlId: control.Id,
    type: control.ControlType,
    controlContentType: control.Type,
    initialValue: control.InitialValue,
    isRequired: control.IsRequired,
    label: control.Label,
    options: control.Options.map(option => ({
      optionId: option.Id,
      order: option.Order,
      value: option.Value,
      conditions: conditionsMapper(option.Conditions),
    })),
    order: control.Order,
    placeholder: control.Placeholder,
    validationMessage: control.ValidationMessage,
    info: control.Info ? controlInfoMapper(control.Info) : null,
    conditions: conditionsMapper(control.Conditions),
  }));

/**
 * The id joins object and form, since one object can be counted in several forms: object 7 in form
 * 12 gives `7_12`, in form 13 `7_13`.
 */
export const counterMapper = (counters: ServerFormCounter[]): FormCounter[] =>
  counters.map(counter => ({
    counterId: `${counter.AIObjectId}_${counter.FormId}`,
    aiObjectId: counter.AIObjectId,
    countObjects: counter.CountAIObjects,
    limit: counter.CounterLimit,
    formId: counter.FormId,
    label: counter.Label,
    order: counter.Order,
  }));

export const actionControslMapper = (actions: ServerFormAction[]): FormActionControl[] =>
  actions.map(action => ({
    id: action.Id,
    formId: action.FormId,
    label: action.Label,
    tooltip: action.Tooltip,
  }));

const tabspanelsMapper = (panels: ServerTabsPanel[]): FormTabsPanel[] =>
  panels.map(panel => ({
    name: panel.Name,
    order: panel.Order,
    tabs: panel.Tabs.map(tab => ({
      tabId: tab.Id,
      formTabPanelId: tab.FormTabPanelId,
      order: tab.Order,
      tabName: tab.Value,
    })),
  }));

/**
 * `FormId` is the prototype, `ContentFormId` the form within the session. Both flags become real
 * booleans, so an absent one reads as false. `isLocallyDeleted` is not set, so a freshly mapped
 * form counts as present.
 */
export const formMapper = (form: ServerForm): ContentForm => ({
  contentFormId: form.ContentFormId,
  formPrototypeId: form.FormId,
  formName: form.Name,
  isDeleted: Boolean(form.IsDeleted),
  controls: controlsMapper(form.Controls),
  counters: counterMapper(form.Counters),
  tabspanels: tabspanelsMapper(form.Tabspanels),
  formViewMode: form.FormViewMode,
  actionControls: actionControslMapper(form.Actions),
  isSignatureEnabled: Boolean(form.IsSignatureEnabled),
});

export const formListMapper = ({data}: {data: ServerForm[]}) => data.map(formMapper);

/**
 * `Id` is the form's id within the session, the same number as `ContentFormId` in `ServerForm`,
 * and so the key that joins a status to its form.
 */
export const formStatusListMapper = ({data}: {data: ServerFormStatus[]}): FormStatus[] =>
  data.map(({Id, FormStatus: status}) => ({contentFormId: Id, status}));
