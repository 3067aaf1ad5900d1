import type {Forms} from './index';

const [ann, everydayForm, question, options] = [11, 52, 5203, [52030, 52031]];
const firstId = 200_000;

/** Gives a session as many forms and answers as asked for, in place of its own. */
export const fillWithForms = (
  forms: Forms,
  contentId: number,
  formCount: number,
  answerCount: number,
) => {
  forms.attached = [
    ...forms.attached.filter(form => form.contentId !== contentId),
    ...Array.from({length: formCount}, (_, index) => ({
      id: firstId + index,
      contentId,
      prototypeId: everydayForm,
    })),
  ];
  const createdOn = new Date().toISOString();
  forms.answers = [
    ...forms.answers.filter(answer => answer.contentId !== contentId),
    ...Array.from({length: answerCount}, (_, index) => ({
      id: firstId + index,
      contentId,
      contentFormId: firstId + (index % formCount),
      controlId: question,
      userId: ann,
      // One for each of the session's pages in turn
      pageId: 100_000 + Math.floor(index / formCount),
      value: null,
      optionIds: [options[index % options.length]],
      tabIds: [],
      status: 0,
      createdOn,
      isDeleted: false,
      changedOn: createdOn,
    })),
  ];
};
