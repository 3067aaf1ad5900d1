import assert from 'node:assert/strict';
import {existsSync} from 'node:fs';
import {phoneJourney} from './harness/journey';

phoneJourney('a notification leads to an article, which its reader marks', async ({phone}) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.press('Menu');
  await phone.press(/^Notifications/);
  const message = 'Ben Okafor wrote to everybody in "Roof survey, Gable Street 4"';
  await phone.press(`Menu of ${message}`);
  await phone.press('Clear');
  await phone.seesNo(message);

  await phone.press(/^"Reading a roof plan" is new for you/);
  const {path} = await phone.nativeView('RNPDFPdfView');
  assert.ok(existsSync(String(path)), `There is no file ${path}`);
  await phone.press('Mark as read');
  await phone.sees(/^Read Reading a roof plan/);

  await phone.press(/^Unread Safe on the ladder/);
  await phone.sees('If somebody falls');
  await phone.press('Back');
  await phone.seesNo('If somebody falls');
  await phone.sees(/^More, 2 unread/);
});
