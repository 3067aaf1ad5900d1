import assert from 'node:assert/strict';
import {readdirSync, readFileSync} from 'node:fs';
import {join} from 'node:path';
import {until} from '../journeys/harness/until';
import {phoneJourney} from './harness/journey';
import type {Phone} from './harness/phone';

const traces = ['Ann Berger', 'ann.berger@', 'Gable Street'];

/** The files of the phone that tell of Ann. */
const filesOfAnn = ({device}: Phone) =>
  readdirSync(device.folder, {recursive: true, withFileTypes: true})
    .filter(entry => entry.isFile())
    .map(({parentPath, name}) => join(parentPath, name))
    .filter(path => traces.some(text => readFileSync(path).includes(text)));

const keepsNothingOfAnn = (phone: Phone) =>
  until(
    async () => filesOfAnn(phone),
    files => files.length === 0,
  );

phoneJourney('sign in, close the app, log out, hand over the phone', async ({phone}) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.sees(/^Roof survey, Gable Street 4/);
  await phone.restart();
  await phone.sees(/^Roof survey, Gable Street 4/);
  await phone.press('Menu');
  await phone.press('Log out');
  await phone.sees("Let's go");
  await keepsNothingOfAnn(phone);
  await phone.restart();
  await phone.signIn('Gus Lindqvist', 'Highroof Inspections');
});

phoneJourney(
  'a sign-in counts although the phone ended the app behind the browser',
  async ({phone}) => {
    const {promise: wayBack, resolve} = Promise.withResolvers<string | null>();
    const {browse} = phone.device;
    phone.device.browse = async page => {
      resolve(await browse(page));
      return new Promise(() => undefined);
    };
    const isSignedIn = phone.signIn('Ann Berger', 'Highroof Inspections');
    const link = String(await wayBack);
    await phone.endApp();
    phone.openLink(link);
    await phone.press("Let's go");
    await isSignedIn;
  },
  ['android'],
);

const invitation =
  'https://highroof.quillora.example/session/join?token=welcome-ben&subdomain=highroof';

for (const [who, open] of [
  ['whoever', (phone: Phone) => phone.press("Let's go")],
  ['an invited person who', async (phone: Phone) => phone.openLink(invitation)],
] as const) {
  phoneJourney(
    `${who} leaves the sign-in to look up a code goes on with it`,
    async ({phone}) => {
      const {promise: isOpen, resolve} = Promise.withResolvers<void>();
      const {browse} = phone.device;
      phone.device.browse = () => {
        phone.device.browse = browse;
        resolve();
        return new Promise(() => undefined);
      };
      await phone.sees("Let's go");
      await open(phone);
      await isOpen;
      phone.openApp();
      await phone.signIn('Ben Okafor', 'Highroof Inspections');
    },
    ['android'],
  );
}

phoneJourney('one press leads one screen back', async ({phone}) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.press('Profile');
  await phone.press('Profile details');
  await phone.seesNo('Edit avatar');
  await phone.goBack();
  await phone.sees('Edit avatar');
});

phoneJourney(
  'a sign-in that is renewed while the iPhone is locked lasts',
  async ({phone, control}) => {
    await phone.signIn('Ann Berger', 'Highroof Inspections');
    phone.leaveApp();
    phone.device.isLocked = true;
    const before = [...phone.device.secrets.values()].map(({value}) => value);
    await control.expireTokens();
    phone.goOffline();
    phone.goOnline();
    await until(
      async () => [...phone.device.secrets.values()].map(({value}) => value),
      now => now.some(value => !before.includes(value)),
    );
    phone.device.isLocked = false;
    await phone.restart();
    await phone.sees('Account menu');
  },
  ['ios'],
);

phoneJourney('a disabled account leaves nothing on the phone', async ({phone, control}) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.press(/^Roof survey, Gable Street 4/);
  await phone.press(/^Chat/);
  await phone.press('Checklists');
  await phone.sees(/^Roof inspection/);
  await until(
    async () => readdirSync(join(phone.device.folder, 'documents')),
    names => names.includes('backupMedia'),
  );
  await phone.endApp();
  assert.notEqual(filesOfAnn(phone).length, 0);
  await control.answerNext({
    path: '/api/account/me',
    status: 403,
    body: 'ProfileDisabled',
    times: 20,
  });
  phone.receivePush({title: 'Ben Okafor', body: 'Are you coming?', data: {}});
  phone.openApp();
  await phone.sees('Your account has been disabled.');
  await phone.press('OK');
  await phone.sees("Let's go");
  await until(
    async () => [...phone.device.secrets.keys()],
    names => names.length === 0,
  );
  await keepsNothingOfAnn(phone);
  assert.deepEqual(readdirSync(join(phone.device.folder, 'documents')), []);
  assert.deepEqual([...phone.device.topics], []);
  assert.deepEqual(phone.device.notices, []);
});
