import assert from 'node:assert/strict';
import {existsSync} from 'node:fs';
import {phoneJourney} from './harness/journey';

phoneJourney('a document opens from the phone’s own copy', async ({phone}) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.press(/^Roof survey, Gable Street 4, /);
  await phone.press('Media');
  await phone.press(/^Plan of the roof, /);
  const {path} = await phone.nativeView('RNPDFPdfView');
  assert.ok(existsSync(String(path)), `There is no file ${path}`);
  await phone.press('Close page');
});
