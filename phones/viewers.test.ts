import assert from 'node:assert/strict';
import {existsSync} from 'node:fs';
import {until} from '../journeys/harness/until';
import {phoneJourney} from './harness/journey';

phoneJourney('a photo that is opened again is not fetched again', async ({phone}) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.press(/^Roof survey, Gable Street 4, /);
  await phone.press('Media');
  const open = async () => {
    await phone.press(/^Chimney with a crack, /);
    const isSigned = ({source}: Record<string, unknown>) => /sig=/.test(JSON.stringify(source));
    const {source} = await phone.nativeView('ViewManagerAdapter_ExpoImage', isSigned);
    await phone.press('Close page');
    return (source as {uri: string; cacheKey: string}[])[0];
  };
  const [first, second] = [await open(), await open()];
  assert.notEqual(first.uri, second.uri);
  assert.match(first.cacheKey, /\.jpg$/);
  assert.equal(first.cacheKey, second.cacheKey);
});

phoneJourney('pages open in the phone’s own viewers', async ({phone}) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.press(/^Roof survey, Gable Street 4, /);
  await phone.press('Media');

  await phone.press(/^Plan of the roof, /);
  const {path} = await phone.nativeView('RNPDFPdfView');
  assert.ok(existsSync(String(path)), `There is no file ${path}`);
  await phone.press('Close page');

  await phone.press(/^House, /);
  await phone.nativeView('RNCWebView');
  await phone.press('Close page');

  const webPages: string[] = [];
  phone.device.browse = async page => {
    webPages.push(page);
    // Android's user goes back to the app and leaves the page open.
    return phone.system === 'ios' ? null : new Promise(() => undefined);
  };
  await phone.press(/^Film on the web, /);
  // Back in the list, behind the browser.
  await phone.press(/^Tour of the attic, /);
  await until(
    async () => webPages.join(),
    pages => /roof\.mp4.*,.*attic/.test(pages),
  );
});

phoneJourney('an article opens whose document has blanks in its name', async ({phone, control}) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.press(/^Roof survey, Gable Street 4, /);
  const address = `${phone.device.serviceAddress}/files/samples/plan.pdf?name=Roof plan [2].pdf`;
  await control.answerNext({
    path: '/article-service/api/training-materials/',
    status: 200,
    body: {Id: 702, Name: 'Reading a roof plan', Content: {Content: address, Type: 2}},
  });
  await phone.press(/^More, 3 unread/);
  await phone.press(/^Courses, 3 unread/);
  await phone.press(/Reading a roof plan/);
  await phone.nativeView('RNPDFPdfView');
});
