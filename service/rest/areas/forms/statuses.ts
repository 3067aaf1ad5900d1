import type {Answer} from '../../../world/forms';
import type {World} from '../../../world/world';

const approved = [1, 4, 6];
const rejected = [2, 5, 7];
/** Nobody has answered yet. */
const empty = 3;

/** An answer belongs to its question under one choice of tabs. */
export const placeOf = ({contentFormId, controlId, tabIds}: Answer) =>
  `${contentFormId}/${controlId}/${tabIds.join('-')}`;

/** The last answer to each question, whoever gave it. */
export const latestAnswers = (answers: Answer[]) => [
  ...new Map(answers.filter(({isDeleted}) => !isDeleted).map(one => [placeOf(one), one])).values(),
];

/** One refusal counts for the whole form. */
export const statusOfForm = ({forms}: World, contentFormId: number): number => {
  const statuses = latestAnswers(
    forms.answers.filter(one => one.contentFormId === contentFormId),
  ).map(({status}) => status);
  if (statuses.length === 0) {
    return empty;
  }
  const areAllApproved = statuses.every(one => approved.includes(one));
  return statuses.find(one => rejected.includes(one)) ?? (areAllApproved ? statuses[0] : 0);
};
