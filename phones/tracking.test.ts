import {until} from '../journeys/harness/until';
import {phoneJourney} from './harness/journey';

phoneJourney('an inspector checks in on the map, and out in a dead spot', async world => {
  const {phone, control} = world;
  const sent = async () =>
    (await control.calls()).filter(
      ({method, path, status}) => [method, path, status].join() === 'POST,/api/tracking,200',
    );
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.press(/^Roof survey, Gable Street 4, /);
  await phone.press('Tracking');
  phone.device.answersPermissions = 'denied';
  await phone.press('Enable map');
  await phone.sees(/location/i);
  // In the phone's own settings.
  phone.device.permissions.location = 'granted';
  await phone.press('Enable map');
  await phone.press('Check in');
  await phone.sees(/^che.k in, /);
  await until(sent, ({length}) => length === 1);

  phone.goOffline();
  await phone.sees('Offline');
  await phone.press('Check out');
  await phone.sees(/^che.k out, /);
  await phone.restart();
  phone.goOnline();
  await until(sent, ({length}) => length === 2);
});
