import type {Forms} from './index';
import {form} from './questions';

const ann = 11;
const highroof = 1;
/** "Roof survey, Gable Street 4" */
const contentId = 101;
const firstId = 20_000;
/** More than the questions of the first form, which stay without an answer. */
const questionsOfForm = 10;

/** The survey with so many forms, and so many answers of Ann's in all but the first one. */
export const withManyAnswers = (forms: Forms, count: number, answers: number): Forms => {
  const prototype = form(200, highroof, 'Measured form', {
    questions: Array.from({length: questionsOfForm}, (_, index) => [
      'radioButtons',
      `Question ${index + 1}`,
      ['Yes', 'No'],
    ]),
  });
  const attached = Array.from({length: count}, (_, index) => ({
    id: firstId + index,
    contentId,
    prototypeId: prototype.id,
  }));
  const createdOn = new Date().toISOString();
  return {
    ...forms,
    prototypes: [...forms.prototypes, prototype],
    attached: [...forms.attached.filter(one => one.contentId !== contentId), ...attached],
    answers: Array.from({length: answers}, (_, index) => ({
      id: firstId + index,
      contentId,
      contentFormId: attached[count > 1 ? 1 + (index % (count - 1)) : 0].id,
      controlId: prototype.controls[index % questionsOfForm].Id,
      userId: ann,
      pageId: null,
      value: null,
      optionIds: [],
      // Each under tabs of its own, so that none takes the place of another
      tabIds: [firstId + index],
      status: 0,
      createdOn,
      isDeleted: false,
      changedOn: createdOn,
    })),
  };
};

/** The survey with one form that shows so many questions on one screen. */
export const withManyQuestions = (forms: Forms, questions: number): Forms => {
  const prototype = form(201, highroof, 'Long form', {
    viewMode: 1,
    questions: Array.from({length: questions}, (_, index) => ['text', `Question ${index + 1}`]),
  });
  return {
    ...forms,
    prototypes: [...forms.prototypes, prototype],
    attached: [
      ...forms.attached.filter(one => one.contentId !== contentId),
      {id: firstId, contentId, prototypeId: prototype.id},
    ],
  };
};
