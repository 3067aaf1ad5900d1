import assert from 'node:assert/strict';
import {journey} from './harness/journey';
import type {Phone} from './harness/phone';
import {signIn} from './harness/signIn';

const gable = 'Roof survey, Gable Street 4';
const solar = 'Solar panels, Ridge Road 12';
const tower = 'Church tower, as a guest';

const menuOf = async (phone: Phone, name: string) => {
  await phone.press(`Menu of ${name}`);
  // A menu that is still coming up shows its entries one after the other.
  await phone
    .control(/^(Alert Host|Rename|Leave)$/)
    .last()
    .waitFor();
  const entries = ['Delete', 'Rename', 'Leave', 'Move To', 'Alert Host'];
  const shown = await Promise.all(entries.map(entry => phone.control(entry).count()));
  return entries.filter((_, index) => shown[index] > 0);
};

const closeMenu = (phone: Phone) => phone.page.keyboard.press('Escape');

journey('search as you type, in the folder that is open', async ({openPhone}) => {
  const phone = await openPhone();
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');
  await phone.fill('Search', '  SOLAR panels, ridge ');
  await phone.sees(solar);
  await phone.seesNo(gable);
  await phone.fill('Search', 'no such roof');
  await phone.sees('There are no Inspections');

  await phone.fill('Search', '');
  await phone.press('Folders');
  await phone.press('Folder North district');
  await phone.seesNo(gable);
  await phone.sees('Gutter, Harbour View 26');
  await phone.press('Back to Main folder');
  await phone.sees(gable);

  await phone.press('Folder Old town');
  await phone.seesNo(gable);
  await phone.page.goBack();
  await phone.sees(gable);
});

journey('a session moves into a folder and back; a refused move says why', async world => {
  const phone = await world.openPhone();
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');
  await phone.press(`Menu of ${gable}`);
  await phone.press('Move To');
  assert.ok(await phone.control('Submit').isDisabled(), 'it lies in the main folder already');
  assert.equal(await phone.control('Folder Read along').count(), 0, 'nothing may be put there');
  await phone.press('Folder Old town');
  await phone.press('Submit');
  await phone.seesNo(gable);

  await phone.press('Folders');
  await phone.press('Folder Old town');
  await phone.sees(gable);
  await world.control.answerNext({
    path: '/api/contentfolder/switchContentFolder',
    status: 400,
    body: {Error: {Message: 'The folder is full.'}},
    delay: 1500,
  });
  for (const outcome of ['refused', 'moved']) {
    await phone.press(`Menu of ${gable}`);
    await phone.press('Move To');
    await phone.press('Submit');
    // Before the service has answered.
    await phone.seesNo(gable);
    if (outcome === 'refused') {
      await phone.sees('The folder is full.');
      await phone.sees(gable);
    }
  }
  // The dialog has such a control too, until it has gone.
  await phone.control('Submit').waitFor({state: 'hidden'});
  await phone.press('All folders');
  await phone.sees(gable);
});

journey('each menu holds what its user may do', async ({openPhone}) => {
  const ann = await openPhone();
  await signIn(ann, 'Ann Berger', 'Highroof Inspections');
  const menus = {
    [gable]: ['Delete', 'Move To', 'Alert Host'],
    [solar]: ['Leave', 'Move To', 'Alert Host'],
    [tower]: ['Move To', 'Alert Host'],
    'folder North district': ['Delete', 'Rename', 'Leave'],
    'folder Old town': ['Delete', 'Rename'],
    'folder Read along': ['Leave'],
  };
  await ann.press('Folders');
  for (const [name, entries] of Object.entries(menus)) {
    assert.deepEqual(await menuOf(ann, name), entries, name);
    await closeMenu(ann);
  }
  assert.equal(await ann.control('Menu of folder Hand over here').count(), 0);

  const gus = await openPhone();
  await signIn(gus, 'Gus Lindqvist', 'Highroof Inspections');
  assert.deepEqual(await menuOf(gus, tower), ['Move To', 'Alert Host']);
  assert.ok(await gus.control('Move To').isDisabled(), 'he has no folder to move it to');
  await closeMenu(gus);
  assert.equal(await gus.control('Create folder').count(), 0);
});

journey('folders are created, renamed, deleted and left', async ({openPhone, control}) => {
  const [ann, ben] = [await openPhone(), await openPhone()];
  await signIn(ann, 'Ann Berger', 'Highroof Inspections');
  const writes = [
    {method: 'POST', path: '/api/folders/create'},
    {method: 'PUT', path: '/api/folders/rename'},
    {method: 'DELETE', path: '/api/folders/'},
  ];
  const failure = 'Something went wrong. Please try later';
  const twice = async (write: (typeof writes)[number], attempt: () => Promise<void>) => {
    await ann.seesNo(failure);
    await control.answerNext({...write, status: 500});
    await attempt();
    await ann.sees(failure);
    await attempt();
  };

  await twice(writes[0], async () => {
    await ann.press('Create folder');
    await ann.fill('New folder name', 'Spring');
    await ann.press('Submit');
  });
  await twice(writes[1], async () => {
    await ann.press('Menu of folder Spring');
    await ann.press('Rename');
    await ann.fill('New folder name', 'Summer');
    await ann.press('Submit');
  });
  await ann.control('Folder Summer').waitFor();
  await twice(writes[2], async () => {
    await ann.press('Menu of folder Summer');
    await ann.press('Delete');
    await ann.sees('Are you sure you want to delete "Summer" folder?');
    await ann.press('Yes');
  });
  await ann.control('Folder Summer').waitFor({state: 'hidden'});

  await control.answerNext({
    path: '/api/folders/leave',
    status: 400,
    body: {Error: {Message: 'Somebody is uploading there.'}},
  });
  for (const answer of [
    'Somebody is uploading there.',
    '"Read along" folder has been successfully leaved.',
  ]) {
    await ann.press('Menu of folder Read along');
    await ann.press('Leave');
    await ann.press('Ok');
    await ann.sees(answer);
    await ann.press('OK');
  }
  await ann.control('Folder Read along').waitFor({state: 'hidden'});
  await signIn(ben, 'Ben Okafor', 'Highroof Inspections');
  await ben.press('Folders');
  await ben.control('Folder Read along').waitFor();
});

journey('offline, what would change something says that it waits for a network', async world => {
  const phone = await world.openPhone();
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');
  await phone.press('Folders');
  await world.control.goOffline();
  const notice = /^This action is not available in Offline Mode/;
  const attempts: [string, ...string[]][] = [
    [`Menu of ${gable}`, 'Move To'],
    ['Menu of folder Read along', 'Leave'],
    ['Create folder'],
    ['New session'],
  ];
  await phone.page.getByRole('img', {name: 'Offline'}).filter({visible: true}).waitFor();
  for (const presses of attempts) {
    for (const name of presses) {
      await phone.press(name);
    }
    await phone.sees(notice);
    await phone.seesNo(notice);
  }
});

journey('long names leave room for their menus on a narrow phone', async ({openPhone}) => {
  const phone = await openPhone();
  await phone.page.setViewportSize({width: 320, height: 640});
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');
  await phone.press('Create folder');
  await phone.fill(
    'New folder name',
    'Everything about the school in Upper Ridgeton and its roofs',
  );
  await phone.press('Submit');
  for (const name of [/^Menu of folder Everything/, /^Menu of A very long name/]) {
    const menu = phone.control(name);
    await menu.scrollIntoViewIfNeeded();
    const box = await menu.boundingBox();
    assert.ok(box && box.x + box.width <= 320 && box.width >= 44, `${name} can be pressed`);
    await menu.click();
    await phone.control('Delete').waitFor();
    await closeMenu(phone);
    await phone.control('Delete').waitFor({state: 'hidden'});
  }
});
