import assert from 'node:assert/strict';
import {until} from '../journeys/harness/until';
import {phoneJourney} from './harness/journey';

const gable = /^Roof survey, Gable Street 4, /;

phoneJourney('answers of both kinds of forms reach the service once', async ({phone, control}) => {
  const answersSent = async () =>
    (await control.calls()).filter(
      ({method, path, status}) =>
        method === 'POST' && path === '/api/formanswers' && status === 200,
    ).length;

  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.press(gable);
  await phone.press('Checklists');
  await phone.press(/^Gutter and drains/);
  await phone.press('Is there rust?');
  await phone.press('No');
  await phone.press('Submit');
  await phone.press('Is there rust?, Submitted');
  phone.goBack();

  phone.goOffline();
  await phone.sees('Offline');
  await phone.press('Should somebody come back?');
  await phone.press('Yes');
  await phone.press('Submit');
  await phone.press('Should somebody come back?, Not Saved');
  phone.goBack();
  await phone.press('Back');
  await phone.press(/^Daily safety check/);
  await phone.press('Boots');
  await phone.fill('Anything unsafe?', 'The tarpaulin is loose.');
  await phone.press('Submit');
  assert.equal(await answersSent(), 1);

  await phone.restart();
  await phone.press(gable);
  await phone.press('Checklists');
  await phone.press(/^Gutter and drains/);
  phone.goOnline();
  await phone.press('Sync');
  await phone.press('Should somebody come back?, Submitted');
  await until(answersSent, count => count === 4);
});

phoneJourney('a code in front of the camera is an answer, as it stands', async ({phone}) => {
  const code = 'https://windows.example/serial/FK06-771';
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.press(gable);
  await phone.press('Checklists');
  await phone.press(/^Roof inspection/);
  await phone.press('South side');
  await phone.press('Serial number of the roof window');
  await phone.press('Scan a code');
  await phone.showCode(code);
  await phone.sees(code);
  await phone.press('OK');
  await phone.press('Submit');
  await phone.sees('Serial number of the roof window, Submitted');
});
