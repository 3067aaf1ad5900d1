import type {Phone} from './phone';

export const openRoofSurvey = async (phone: Phone) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.press(/^Roof survey, Gable Street 4/);
};

/** Leaves the phone in the session's media, without a network. */
export const takePhotoOffline = async (phone: Phone) => {
  await openRoofSurvey(phone);
  await phone.press('Media');
  phone.goOffline();
  await phone.sees('Offline');
  phone.hasPicture('service/files/people/ben.jpg');
  await phone.press('Add media');
  await phone.press('Take Photo');
  await phone.sees(/waits for its upload/);
};
