import {signedInCaller} from '../service/testing/caller';
import {phoneJourney} from './harness/journey';

phoneJourney('the network goes and comes back', async ({phone}) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.sees('Online');
  phone.goOffline();
  await phone.sees('Offline');
  await phone.restart();
  await phone.sees('Offline');
  await phone.sees(/^Roof survey, Gable Street 4/);
  phone.goOnline();
  await phone.sees('Online');
});

phoneJourney('a screen behind another one is live again after an outage', async world => {
  const {phone, control} = world;
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.press(/^Roof survey, Gable Street 4, /);
  await phone.press('Checklists');
  await phone.press(/^Roof inspection/);
  await phone.press('Menu');
  await phone.press('Open records');
  await phone.sees(/^Delete /);
  await phone.press('Users');
  phone.goOffline();
  await phone.sees('Offline');
  phone.goOnline();
  await phone.sees('Online');
  await phone.press('Checklists');
  const record = {Id: 9001, UserId: 11, CreatedOn: '2026-03-08T10:00:00', ContentFormId: 501};
  await control.sendEvent({name: 'onFormRecordCreated', contentId: 101, args: [record]});
  await phone.sees(/^Mar 8, 2026/);
});

phoneJourney(
  'who leaves the Wi-Fi goes on hearing of the others',
  async ({phone}) => {
    await phone.signIn('Ann Berger', 'Highroof Inspections');
    await phone.sees('Online');
    phone.leaveWifi();
    const ben = await signedInCaller(phone.device.serviceAddress, 12, 'highroof');
    await ben('/api/contents/updatecontentname', {
      method: 'POST',
      body: {contentId: 112, description: 'Church tower, meanwhile'},
    });
    await phone.sees(/^Church tower, meanwhile/);
  },
  ['ios'],
);
