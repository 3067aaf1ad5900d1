import {roofSurvey} from './openMedia';
import type {Phone} from './phone';
import {signIn} from './signIn';

/** Signs in and opens a form of the roof survey in Gable Street. */
export const openForm = async (phone: Phone, form: RegExp, person = 'Ann Berger') => {
  await signIn(phone, person, 'Highroof Inspections');
  await phone.press(new RegExp(`^${roofSurvey}`));
  await phone.press('Checklists');
  await phone.press(form);
};
