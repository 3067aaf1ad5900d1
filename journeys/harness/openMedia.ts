import type {Phone} from './phone';
import {signIn} from './signIn';

/** Ann's session with a page of every kind, folders and a trash. Ben takes part in it. */
export const roofSurvey = 'Roof survey, Gable Street 4';

/** Signs in and opens the media of a session. */
export const openMedia = async (phone: Phone, person: string, session = roofSurvey) => {
  await signIn(phone, person, 'Highroof Inspections');
  await phone.press(new RegExp(`^${session}`));
  await phone.press('Media');
};

/** From a session's media into a folder that holds nothing yet. */
export const openEmptyFolder = async (phone: Phone) => {
  await phone.press('Folders');
  await phone.press('Folder For the second visit');
  await phone.sees('There is no media');
};
