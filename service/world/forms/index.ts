import {createFormFolders, createPrototypes} from './prototypes';
import type {
  Answer,
  FormFolder,
  FormPrototype,
  FormRecord,
  ObjectsCount,
  SessionForm,
} from './records';

export type * from './records';

/** The tenants' forms, those of the sessions, and what was answered. */
export type Forms = {
  prototypes: FormPrototype[];
  folders: FormFolder[];
  attached: SessionForm[];
  /** The latest is the last. */
  answers: Answer[];
  records: FormRecord[];
  counts: ObjectsCount[];
};

const [ann, ben, maria] = [11, 12, 13];
const hour = 3_600_000;

type AnswerSeed = {
  optionIds?: number[];
  value?: string;
  tabIds?: number[];
  status?: number;
  hoursAgo?: number;
  userId?: number;
};

/** The picture that most was answered on. */
const roofPicture = {id: 3101, contentId: 101};

const answer = (
  {id: contentFormId, contentId}: SessionForm,
  controlId: number,
  {optionIds = [], value, tabIds = [], status = 0, hoursAgo = 20, userId = ann}: AnswerSeed,
): Omit<Answer, 'id'> => {
  const createdOn = new Date(Date.now() - hoursAgo * hour).toISOString();
  return {
    contentId,
    contentFormId,
    controlId,
    userId,
    pageId: contentId === roofPicture.contentId ? roofPicture.id : null,
    value: value ?? null,
    optionIds,
    tabIds,
    status,
    createdOn,
    isDeleted: false,
    changedOn: createdOn,
  };
};

const attach = (id: number, contentId: number, prototypeId: number): SessionForm => ({
  id,
  contentId,
  prototypeId,
});

/** The survey in Gable Street has forms in every state; the others have the everyday ones. */
const roof = attach(501, 101, 51);
const daily = attach(502, 101, 52);
const gutter = attach(503, 101, 53);
const chimney = attach(504, 101, 54);
const skylights = attach(505, 101, 55);
const visit = attach(511, 201, 61);

/** A signature as people draw it. */
const signature =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 80"><path d="M10 60 C40 5 55 5 50 50 S80 20 95 45 S130 60 190 25" fill="none" stroke="#1c2a4a" stroke-width="3"/></svg>';

/** Two for each visit. */
export const visitForms = (length: number): SessionForm[] =>
  Array.from({length}, (_, index) =>
    attach(5300 + index, 310 + Math.floor(index / 2), index % 2 ? 82 : 81),
  );

const createAnswers = (): Answer[] => {
  const [northBefore, southBefore] = [
    [5110, 5120],
    [5111, 5120],
  ];
  const remarks = Array.from({length: 60}, (_, index) =>
    answer(roof, 5105, {
      value: `Row ${index + 1}: see https://roofs.example/${index + 1} or call +49 30 55501${10 + (index % 90)}.`,
      tabIds: northBefore,
      status: [0, 1, 2, 4, 5, 6, 7][index % 7],
      hoursAgo: 200 - index,
      userId: ben,
    }),
  );
  return [
    ...remarks,
    // Each state that a question can be in, on the north side before the repair
    answer(roof, 5101, {optionIds: [51011], tabIds: northBefore, status: 1}),
    answer(roof, 5102, {optionIds: [51020, 51022], tabIds: northBefore, status: 2}),
    answer(roof, 5103, {optionIds: [51030], tabIds: northBefore, status: 4}),
    answer(roof, 5104, {value: 'VX-204-118', tabIds: northBefore, status: 5}),
    answer(roof, 5105, {
      value: 'The owner asks to be called first: +49 30 5550142.',
      tabIds: northBefore,
      status: 6,
    }),
    answer(roof, 5103, {optionIds: [51032], tabIds: southBefore}),
    answer(daily, 5201, {optionIds: [52010], hoursAgo: 15}),
    answer(daily, 5203, {optionIds: [52031], hoursAgo: 17}),
    answer(daily, 5205, {value: '+49 30 5550199', hoursAgo: 15}),
    answer(chimney, 5401, {optionIds: [54010], status: 1}),
    answer(chimney, 5402, {optionIds: [54020], status: 1, userId: ben}),
    answer(skylights, 5501, {optionIds: [55011], status: 5, userId: ben}),
    answer(visit, 6101, {optionIds: [61011], tabIds: [6110], userId: maria}),
  ].map((one, index) => ({...one, id: 8001 + index}));
};

const record = (
  id: number,
  userId: number,
  {id: contentFormId}: SessionForm,
  hoursAgo: number,
  answers: Answer[],
  isSigned = false,
) => ({
  id,
  userId,
  createdOn: new Date(Date.now() - hoursAgo * hour).toISOString().slice(0, 19),
  contentFormId,
  signature: isSigned ? signature : null,
  answers: answers.filter(one => one.contentFormId === contentFormId && one.userId === userId),
});

export const createForms = (): Forms => {
  const answers = createAnswers();
  return {
    prototypes: createPrototypes(),
    folders: createFormFolders(),
    attached: [
      roof,
      daily,
      gutter,
      chimney,
      skylights,
      attach(506, 102, 52),
      attach(507, 102, 54),
      attach(508, 103, 51),
      attach(509, 103, 54),
      visit,
      attach(512, 201, 62),
      attach(513, 202, 62),
      ...visitForms(30),
    ],
    answers,
    records: [
      record(901, ann, roof, 48, answers, true),
      record(902, ann, roof, 24, answers),
      record(903, ben, roof, 30, answers, true),
      record(904, ben, daily, 5, answers),
    ],
    counts: [
      {contentId: 101, objectId: 12, classes: 2, objects: 7},
      {contentId: 101, objectId: 13, classes: 1, objects: 3},
    ],
  };
};
