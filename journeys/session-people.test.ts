import assert from 'node:assert/strict';
import {journey} from './harness/journey';
import type {Phone} from './harness/phone';
import {refuseWindows, signIn} from './harness/signIn';
import {until} from './harness/until';

const chimney = 'Chimney crack, Mill Lane 7';

const openUsers = async (phone: Phone, person: string) => {
  await signIn(phone, person, 'Highroof Inspections');
  await phone.press(new RegExp(`^${chimney}, `));
  await phone.press('Users');
};

const choose = async (phone: Phone, menu: string, entry: string) => {
  await phone.press(`Menu of ${menu}`);
  await phone.press(entry);
};

const takePictures = async (phone: Phone, name: string) => {
  for (const width of [320, 600, 390]) {
    await phone.page.setViewportSize({width, height: 844});
    await phone.takePicture(`${name}-${width}`);
  }
};

journey('an owner changes a role and removes somebody; both see it', async ({openPhone}) => {
  const [ann, ben] = [await openPhone(), await openPhone()];
  await openUsers(ann, 'Ann Berger');
  await openUsers(ben, 'Ben Okafor');
  assert.equal(await ben.control('Invite users').count(), 0, 'only the owner invites');
  await takePictures(ann, 'people');

  await choose(ann, 'Tuan', 'Make Collaborator');
  await ann.press('Yes');
  await ann.page.keyboard.press('Escape');
  for (const phone of [ann, ben]) {
    await phone.seesNo('Viewer');
  }

  await choose(ann, 'Ben Okafor', 'Remove User');
  await takePictures(ann, 'people-menu');
  await ann.press('Yes');
  await ann.seesNo('Ben Okafor');
  // The session has closed on his phone, and has left his list.
  await ben.control('Account menu').waitFor();
  await ben.seesNo(chimney);
});

journey('people are invited by name, mail and phone; one comes', async ({openPhone, control}) => {
  const ann = await openPhone();
  await signIn(ann, 'Ann Berger', 'Highroof Inspections');
  await ann.press(/^Roof survey, Gable Street 4, /);
  await ann.press('Users');
  await ann.press('Invite users');
  const search = 'Search name or email';
  await control.answerNext({path: '/api/users', status: 500});
  // The keyboard is there already.
  await ann.page.locator('input:focus').waitFor();
  await ann.page.keyboard.type('g');
  await ann.sees('Something went wrong. Please try later');
  await ann.takePicture('invite-search-failed');
  // The notice lies over the page, or it could not be pressed.
  await ann.press('Close');
  for (const [typed, found] of [
    ['gus', 'Gus Lindqvist'],
    ['Nils.Neumann@example.com', 'Nils.Neumann@example.com'],
    ['4917612345678', '4917612345678'],
  ]) {
    await ann.fill(search, typed);
    await ann.press(found);
  }
  await takePictures(ann, 'invite');
  await ann.press('Send invites');
  await ann.press('OK');
  const messages = await control.messages();
  assert.deepEqual(
    messages.map(({kind, to}) => [kind, to]),
    [
      ['mail', 'gus.lindqvist@example.com'],
      ['mail', 'nils.neumann@example.com'],
      ['sms', '4917612345678'],
    ],
  );

  await ann.press('Invited users');
  await takePictures(ann, 'invited');
  await choose(ann, '4917612345678', 'Cancel');
  await ann.seesNo('4917612345678');
  await ann.press('Invite user');
  await ann.control('4917612345678').waitFor();
  await ann.press('Invited users');

  // Whoever comes is there at once.
  const gus = await openPhone();
  await refuseWindows(gus);
  const {pathname, search: query} = new URL(messages[0].link);
  await gus.page.goto(pathname + query);
  await gus.page.getByRole('button', {name: /Gus Lindqvist/}).click();
  await gus.press('Users');
  await gus.sees('Gus Lindqvist');
  await ann.page.keyboard.press('Escape');
  await ann.sees('Gus Lindqvist');
  await ann.press('Invite users');
  await ann.page.getByRole('img', {name: 'Accepted'}).waitFor();
});

journey('an invitation has an end, a role and a password, which can change', async world => {
  const ann = await world.openPhone();
  await signIn(ann, 'Ann Berger', 'Highroof Inspections');
  await ann.press(/^Roof survey, Gable Street 4, /);
  await ann.press('Users');
  await ann.press('Invite users');
  await ann.press('Settings of new invitations');
  await ann.press('Invite expiration');
  await ann.fill('Duration', '');
  await ann.press('Save');
  await ann.sees('Duration is a required field');
  await ann.fill('Duration', '36');
  await ann.press('Password');
  await takePictures(ann, 'invite-settings');
  await ann.press('Save');
  await ann.fill('Search name or email', 'gus');
  await ann.press('Gus Lindqvist');
  await ann.press('Send invites');
  await ann.press('OK');

  await ann.press('Invited users');
  await ann.sees(/^Invited with password/);
  await choose(ann, 'Gus Lindqvist', 'Revoke quick link');
  await ann.seesNo(/^Invited with password/);
  await choose(ann, 'Gus Lindqvist', 'Add password');
  await ann.takePicture('invite-password');
  await ann.press('Add password');
  await ann.sees(/^Invited with password/);

  await choose(ann, 'Gus Lindqvist', 'Edit');
  assert.equal(await ann.field('Duration').inputValue(), '36');
  await ann.takePicture('invite-edit');
  await ann.field(/^Invite as/).click();
  await ann.press('Viewer');
  await ann.press('Save');
  await ann.sees('as Viewer');
});

journey('an invitation that was begun is still there after a message', async world => {
  const {control} = world;
  const ann = await world.openPhone();
  await signIn(ann, 'Ann Berger', 'Highroof Inspections');
  await until(control.devices, ([device]) => Boolean(device?.topics.length));
  await ann.press(/^Roof survey, Gable Street 4, /);
  await ann.press('Users');
  const path = '/api/invites/getcontentinvites';
  await control.answerNext({path, status: 500});
  await ann.press('Invite users');
  await ann.press('Invited users');
  await ann.sees('Cannot load invites. Please try later.');
  await ann.takePicture('invites-failed');
  await ann.press('Retry');
  await ann.sees('There are no invites');

  await ann.press('Invite user');
  await ann.fill('Search name or email', 'gus');
  await ann.press('Gus Lindqvist');
  const data = {Type: 'PrivateMessage', ContentId: '101', UserId: '12', ReceiverId: '11'};
  await control.push({message: {messageId: '1', data}, how: 'opened'});
  await ann.field('Type your message here...').waitFor();
  await ann.press('Users');
  await ann.page.getByRole('checkbox', {name: 'Gus Lindqvist', checked: true}).waitFor();
  await ann.press('Send invites');
  await ann.press('OK');

  // The service cancels it, and its answer is lost.
  await ann.page.route('**/api/invites/*/cancel', async route => {
    await route.fetch();
    await route.abort();
  });
  await ann.press('Invited users');
  await choose(ann, 'Gus Lindqvist', 'Cancel');
  await ann.press('OK');
  await ann.sees('There are no invites');
});

journey('a folder is shared, and its people get other roles or leave it', async world => {
  const [ann, gus] = [await world.openPhone(), await world.openPhone()];
  await signIn(ann, 'Ann Berger', 'Highroof Inspections');
  await ann.press('Folders');
  const menu = 'folder Old town';
  await choose(ann, menu, 'Add users');
  await ann.field(/^Invite as/).click();
  await ann.press('Viewer');
  await ann.fill('Search name or email', 'gus');
  await ann.press('Gus Lindqvist');
  await takePictures(ann, 'folder-add-users');
  await ann.press('Send invites');
  await ann.press('OK');
  // Who is invited leaves the list, which doesn't say that nobody was found.
  await ann.control('Gus Lindqvist').waitFor({state: 'detached'});
  assert.equal(await ann.text('No users have been found').count(), 0);
  await ann.page.keyboard.press('Escape');
  await signIn(gus, 'Gus Lindqvist', 'Highroof Inspections');
  await gus.press('Folders');
  await gus.control('Folder Old town').waitFor();

  await world.control.answerNext({path: '/api/folders/getUsers', status: 500});
  await choose(ann, menu, 'Edit users');
  await ann.takePicture('folder-edit-users-failed');
  await ann.press('Retry');
  await ann.control('Menu of Gus Lindqvist').waitFor();
  await takePictures(ann, 'folder-edit-users');
  await choose(ann, 'Gus Lindqvist', 'Make Collaborator');
  await ann.press('OK');
  await choose(ann, 'Gus Lindqvist', 'Remove User');
  await ann.press('Ok');
  await ann.press('OK');
  await ann.seesNo('Gus Lindqvist');
  await gus.control('Folder Old town').waitFor({state: 'hidden'});
});
