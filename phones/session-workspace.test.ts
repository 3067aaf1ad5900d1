import {phoneJourney} from './harness/journey';

const gable = /^Roof survey, Gable Street 4, /;

phoneJourney('a session is open online and from the phone, and back closes it', async ({phone}) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.press(gable);
  await phone.press('Tracking');
  await phone.press('Enable map');
  await phone.press('Check in');
  await phone.press(/^More/);
  await phone.press('Metadata');
  await phone.sees('Row 1');
  phone.goBack();
  await phone.press(gable);
  await phone.press('Tracking');
  await phone.press('Check out');
  phone.goOffline();
  await phone.sees('Offline');
  phone.goBack();
  await phone.press(gable);
  await phone.press(/^More/);
  await phone.press('Settings');
  await phone.sees('Use front camera by default');
});

phoneJourney(
  'the question to join a call waits for the sheet that an iPhone shows in its place',
  async ({phone, control}) => {
    await phone.signIn('Gus Lindqvist', 'Highroof Inspections');
    await phone.press(/^Chimney/);
    await phone.press('Media');
    await phone.press('Add media');
    await phone.sees('Take Photo');
    await control.setPresentation(103, 11);
    await phone.nativeView('ModalHostView', ({isRefused}) => isRefused === true);
    await phone.press('Dismiss');
    await phone.sees(/^This room is in presentation mode/);
    await phone.press('Yes');
    await phone.seesNo(/^This room is in presentation mode/);
  },
  ['ios'],
);
