/*
 * Expands short descriptions of questions into full form prototypes. The form function numbers
 * controls, actions and tabs from the form's id and their position, hands each question seed to a
 * helper, and spreads the remaining fields over the defaults, so a caller states only what departs
 * from them.
 */
import type {Condition, FormPrototype, Question} from './records';

const kinds = {
  text: 1,
  longText: 2,
  checkBoxes: 3,
  radioButtons: 4,
  list: 5,
  date: 8,
  dateTime: 9,
};

const holds = {temperature: 1, phoneNumber: 2, email: 3, code: 4};

type More = Partial<Pick<Question, 'IsRequired' | 'Placeholder' | 'Info' | 'Conditions'>> & {
  holds?: keyof typeof holds;
  /** The option that attaches a further form, and which. */
  attaches?: [option: string, formId: number];
};

type Seed = [kind: keyof typeof kinds, label: string, options?: string[], more?: More];

/**
 * The further form's id is stored as text, while the condition's own id is that of the question.
 */
const attach = (id: number, formId: number): Condition => ({
  Id: id,
  Type: 1,
  Solution: String(formId),
  TriggerValue: null,
  TriggerType: null,
});

/** The ids follow from the form's, so that they stay the same whatever is added elsewhere. */
const question = (formId: number, index: number, seed: Seed): Question => {
  // The fields holds and attaches are taken out here so that the spread below doesn't carry them
  // into the finished question.
  const [kind, Label, options = [], {holds: content, attaches, ...more} = {}] = seed;
  // The second question of form 51 is 5102 and its first option 51020. An eleventh option of 5101
  // would also be 51020, and a 101st question of form 51 would be 5201, the first of form 52.
  const Id = formId * 100 + index + 1;
  return {
    Id,
    ControlType: kinds[kind],
    Type: content ? holds[content] : 0,
    InitialValue: null,
    IsRequired: false,
    Label,
    Options: options.map((Value, place) => ({
      Id: Id * 10 + place,
      Order: place + 1,
      Value,
      Conditions: attaches?.[0] === Value ? [attach(Id, attaches[1])] : [],
    })),
    Order: (index + 1) * 10,
    Placeholder: '',
    ValidationMessage: '',
    Info: null,
    Conditions: [],
    ...more,
  };
};

export type FormSeed = Partial<
  Omit<FormPrototype, 'controls' | 'counters' | 'actions' | 'tabspanels'>
> & {
  questions: Seed[];
  counters?: {
    objectId: number;
    label: string;
    limit: number;
    countsObjects: boolean;
    /**
     * Questions have the orders 10, 20, 30 and so on, so 15 puts a counter between the first and
     * the second question.
     */
    order: number;
  }[];
  actions?: {label: string; reply: FormPrototype['actions'][number]['reply']}[];
  /** The tabs of each panel, by its name. */
  tabs?: Record<string, string[]>;
};

/** A form of a tenant from the least that tells it. */
export const form = (
  id: number,
  tenantId: number,
  name: string,
  {questions, counters = [], actions = [], tabs = {}, ...more}: FormSeed,
): FormPrototype => ({
  id,
  tenantId,
  name,
  folderId: null,
  viewMode: 0,
  isSignatureEnabled: true,
  isHidingOtherUsers: false,
  controls: questions.map((seed, index) => question(id, index, seed)),
  counters: counters.map(({objectId, label, limit, countsObjects, order}) => ({
    AIObjectId: objectId,
    FormId: id,
    CountAIObjects: countsObjects,
    CounterLimit: limit,
    Label: label,
    Order: order,
  })),
  actions: actions.map(({label, reply}, index) => ({
    Id: id * 10 + index,
    FormId: id,
    Label: label,
    Tooltip: '',
    reply,
  })),
  tabspanels: Object.entries(tabs).map(([Name, names], panel) => ({
    Name,
    Order: panel + 1,
    Tabs: names.map((Value, index) => ({
      Id: id * 100 + (panel + 1) * 10 + index,
      FormTabPanelId: id * 10 + panel,
      Order: index + 1,
      Value,
    })),
  })),
  ...more,
});
