import assert from 'node:assert/strict';
import {until} from '../journeys/harness/until';
import {phoneJourney} from './harness/journey';

phoneJourney('a patient shares what the phone measures, then keeps it private', async world => {
  const {phone, control} = world;
  const {device} = phone;
  const isIphone = phone.system === 'ios';
  const prompt = isIphone ? 'Connect to Apple Health' : 'Connect to Health Connect';
  const measure = (pulse: number) => {
    const values = {pulse, systolicPressure: 131, diastolicPressure: 91, oxygen: 96};
    const time = Date.now();
    for (const [name, value] of Object.entries(values)) {
      device.measured.push({measure: name, time, value});
    }
  };
  const keptOfPhone = async () =>
    (await control.measurements()).filter(({vendorType}) => vendorType === (isIphone ? 2 : 1));
  const visit = async () => {
    await phone.press('Profile');
    await phone.press('Health');
  };
  measure(71);
  await phone.signIn('Ann Berger', 'Harbour Home Care');
  await phone.press('Health');
  await phone.sees(prompt);
  if (!isIphone) {
    // Who has refused twice isn't asked again: the answer is there at once.
    device.answersPermissions = 'denied';
    await phone.press('Connect');
    await until(
      async () => device.opened,
      opened => opened.includes('health-connect-settings'),
    );
    device.answersPermissions = 'granted';
    await visit();
    await phone.sees(prompt);
  }
  await phone.press('Connect');
  await phone.sees('71 BMP');
  await phone.sees('131/91 mmHg');
  await phone.sees('96%');
  assert.equal((await keptOfPhone()).length, 4);

  // Taken back in the phone's own settings: an iPhone doesn't tell, its store just looks empty.
  device.permissions.health = 'denied';
  measure(85);
  await visit();
  if (isIphone) {
    await phone.sees('71 BMP');
    await phone.seesNo(prompt);
  } else {
    await phone.sees(prompt);
    await phone.press('Cancel');
  }
  device.permissions.health = 'granted';
  await visit();
  await phone.sees('85 BMP');
  assert.equal((await keptOfPhone()).length, 8);

  await phone.press(/^Heart Rate/);
  await phone.press('Week');
  const shownTime = async () => /^\d.* \d{4}$/m.exec(phone.describe())?.[0];
  const before = await until(shownTime, Boolean);
  phone.drag([60, 400], [300, 400]);
  await until(shownTime, time => time !== before);
  await phone.goBack();
  await phone.sees('Health Data');
});

phoneJourney('a carer finds the nearest hospital, calls it and goes there', async ({phone}) => {
  const {device} = phone;
  await phone.signIn('Ann Berger', 'Harbour Home Care');
  await phone.press('Hospitals');
  device.answersPermissions = 'denied';
  await phone.press('Enable map');
  await phone.sees(/check location permissions/);
  // In the phone's own settings.
  device.permissions.location = 'granted';
  await phone.press('Enable map');
  await phone.press('List of hospitals');
  await phone.press('+49 40 555 100');
  await phone.press('Quay Lane 3, Harbour');
  await until(
    async () => device.opened,
    ({length}) => length === 2,
  );
  assert.match(device.opened.join(), /^tel:\+49%2040%20555%20100,(maps|https?):/);
});
