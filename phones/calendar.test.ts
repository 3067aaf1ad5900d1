import {phoneJourney} from './harness/journey';

phoneJourney('a visit is planned, and an hour of a colleague is booked', async ({phone}) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.press('Menu');
  await phone.press('Calendar');
  await phone.sees('Roof visit, Gable Street 4');
  await phone.press('New event');
  await phone.fill('Title', 'Gutter check');
  await phone.press(/^Repeat/);
  await phone.press('Weekly');
  await phone.press('Create Event');
  await phone.press(/, Gutter check, Event$/);
  await phone.sees(/^Every week on \w+day$/);
  phone.goBack();
  await phone.press('14:00, 15:30, Advice on solar panels, Appointment slot');
  await phone.press('14:30 - 15:00');
  await phone.fill('Title', 'Panels');
  await phone.press('Book');
  await phone.sees('15:00 - 15:30');
  phone.goBack();
  await phone.sees('Panels');

  // A session that is opened from a form comes before it, and leaves it as it was.
  await phone.press('Menu of Roof visit, Gable Street 4');
  await phone.press('Edit');
  await phone.fill('Title', 'Roof repair');
  await phone.press(/^Roof survey, Gable Street 4, /);
  await phone.press('Tracking');
  await phone.press('Back');
  await phone.press('Edit Event');
  await phone.sees('Roof repair');
});
