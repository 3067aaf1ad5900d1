import assert from 'node:assert/strict';
import type {Control} from './harness/control';
import {isShown} from './harness/isShown';
import {journey} from './harness/journey';
import {openEmptyFolder, openMedia} from './harness/openMedia';
import type {Phone} from './harness/phone';
import {openIdentityPage, signInByHand} from './harness/signIn';
import {until} from './harness/until';

const samples = ['photo.jpg', 'film.jpg', 'plan-1.jpg', 'plan-2.jpg', 'plan-3.jpg'].map(
  name => `service/files/samples/${name}`,
);

const addPhotos = async (phone: Phone, count: number) => {
  await phone.press('Add media');
  const choosing = phone.page.waitForEvent('filechooser');
  await phone.press('Select Media');
  await (await choosing).setFiles(samples.slice(0, count));
};

/** The identity server still knows who was here last. */
const signInAfterOthers = async (phone: Phone, person: string) => {
  const identityPage = await openIdentityPage(phone);
  await identityPage.getByRole('button', {name: 'Use another account'}).click();
  await identityPage.getByRole('button', {name: new RegExp(`^${person}`)}).click();
  await phone.press(/^Highroof Inspections/);
  await phone.control('Account menu').waitFor();
};

/** What the service has taken in, in its order. */
const taken = async (control: Control) =>
  (await control.calls())
    .filter(({method, status}) => method === 'POST' && status === 200)
    .map(({path}) => path)
    .filter(path => ['/api/pages', '/api/formanswers'].includes(path));

const takes = (control: Control, count: number) =>
  until(
    () => taken(control),
    ({length}) => length >= count,
  );

journey('what was done offline goes up in order, also after a restart', async world => {
  const {control} = world;
  const phone = await world.openPhone();
  await openMedia(phone, 'Ann Berger');
  await phone.sees('Broken tiles');
  await control.goOffline();
  await isShown(phone, 'Offline');
  await addPhotos(phone, 2);
  await phone.press('Checklists');
  await phone.press(/^Gutter and drains/);
  await phone.press('Are the gutters clear?');
  await phone.press('Yes');
  await phone.press('Submit');
  await phone.control('Are the gutters clear?, Not Saved').waitFor();

  await phone.page.reload();
  await isShown(phone, 'Offline');
  assert.deepEqual(await taken(control), []);
  await control.answerNext({path: '/api/formanswers', method: 'POST', status: 400});
  await control.goOnline();
  await phone.press('Sync');
  await phone.sees('Failed to upload answers: 1');
  await phone.press('Retry');
  await takes(control, 3);
  await phone.seesNo(/^Uploading pages/);
  assert.deepEqual(await taken(control), ['/api/pages', '/api/pages', '/api/formanswers']);
});

journey('a run tells what is left, over every screen, and can be put off', async world => {
  const {control} = world;
  const phone = await world.openPhone();
  await openMedia(phone, 'Ann Berger');
  await openEmptyFolder(phone);
  await control.goOffline();
  await isShown(phone, 'Offline');
  await addPhotos(phone, 3);
  await phone
    .control(/waits for its upload$/)
    .first()
    .waitFor();
  await phone.seesNo('Processing...');
  await phone.press('Checklists');

  // The second page gets no answer.
  let posts = 0;
  await phone.page.route('**/api/pages', async route => {
    posts += route.request().method() === 'POST' ? 1 : 0;
    if (posts !== 2) {
      await route.continue();
    }
  });
  await control.goOnline();
  await phone.press('Sync');
  await phone.sees('Uploading pages: 2/3');
  await phone.takePicture('uploading');
  await phone.press('Postpone');
  await phone.seesNo(/^Uploading pages/);
  await isShown(phone, 'Offline');
  await phone.press('Media');
  await phone
    .control(/waits for its upload$/)
    .first()
    .waitFor();
  assert.equal((await taken(control)).length, 1);
});

journey('an upload that takes its time goes on behind the app', async world => {
  const {control} = world;
  const phone = await world.openPhone();
  await openMedia(phone, 'Ann Berger');
  await openEmptyFolder(phone);
  const {promise: isReleased, resolve: release} = Promise.withResolvers<void>();
  await phone.page.route('**/api/pages', async route => {
    await isReleased;
    await route.continue();
  });
  await addPhotos(phone, 1);
  await phone.sees('Uploading pages: 1/1');
  await phone.takePicture('uploading-online');
  await phone.press('Continue in background');
  await phone.seesNo(/^Uploading pages/);
  // What is added now goes up with it.
  await addPhotos(phone, 1);
  await until(
    () => phone.control(/waits for its upload$/).count(),
    count => count === 2,
  );
  await isShown(phone, 'Online');
  release();
  await takes(control, 2);
  await phone.sees('Files uploaded successfully');
});

journey('a page that the service refuses can wait, go up later or be given up', async world => {
  const {control} = world;
  const phone = await world.openPhone();
  await openMedia(phone, 'Ann Berger');
  await phone.sees('Broken tiles');
  const body = {Error: {Message: 'The session has no room for this page.'}};
  const refuseNext = () =>
    control.answerNext({path: '/api/pages', method: 'POST', status: 400, body});

  await refuseNext();
  await addPhotos(phone, 5);
  await phone.sees('Failed to upload pages: 1');
  await phone.control('Retry').waitFor();
  assert.equal((await taken(control)).length, 4);
  await phone.press('Show info');
  await phone.press(/Image/);
  await phone.sees(body.Error.Message);
  // The screen below has one too.
  await phone.page.getByRole('dialog').getByRole('button', {name: 'Back'}).click();
  await phone.press('Postpone');
  await phone.seesNo('Failed to upload pages: 1');

  // It comes back with the next run.
  await refuseNext();
  await addPhotos(phone, 1);
  await phone.sees('Failed to upload pages: 2');
  await phone.press('Retry');
  await takes(control, 6);
  await phone.seesNo(/^Failed to upload/);

  await refuseNext();
  await addPhotos(phone, 1);
  await phone.sees('Failed to upload pages: 1');
  await phone.press('Discard');
  await phone.press('Yes');
  await phone.seesNo(/^Failed to upload/);
  assert.equal((await taken(control)).length, 6);
});

journey('work waits for its owner through a lost sign-in and another user', async world => {
  const {control} = world;
  const phone = await world.openPhone();
  await openMedia(phone, 'Ann Berger');
  await phone.sees('Broken tiles');
  await control.goOffline();
  await isShown(phone, 'Offline');
  await addPhotos(phone, 1);
  await phone.page.waitForTimeout(500);
  await control.refuseRefresh();
  await control.expireTokens();
  await control.goOnline();
  await phone.press('Sync');
  await phone.press('OK');
  await control.refuseRefresh(false);

  await signInAfterOthers(phone, 'Ben Okafor');
  await isShown(phone, 'Online');
  await phone.press('Menu');
  await phone.press('Log out');
  assert.deepEqual(await taken(control), []);

  await signInByHand(phone, 'Ann Berger', 'Highroof Inspections');
  await takes(control, 1);
  const [{user}] = (await control.calls()).filter(
    ({method, path}) => method === 'POST' && path === '/api/pages',
  );
  assert.match(String(user), /Ann|11/);
});
