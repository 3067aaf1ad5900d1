import assert from 'node:assert/strict';
import {journey} from './harness/journey';
import type {Phone} from './harness/phone';
import {openIdentityPage, signInByHand} from './harness/signIn';
import {storeWaitingWork} from './harness/storedState';

const picture = 'service/files/people/ben.jpg';

const openAvatarMenu = async (phone: Phone, entry: string) => {
  await phone.press('Edit avatar');
  await phone.press(entry);
};

/** The notice that covers the screen while a picture is on its way. */
const seesNoWaitingNotice = async (phone: Phone) => {
  await phone.seesNo('Uploading image');
  await phone.seesNo('The uploading is about to start. Please, wait.');
};

const avatarAddress = ({page}: Phone) =>
  page.getByRole('button', {name: 'Edit avatar'}).locator('img').getAttribute('src');

journey('a new picture from the gallery, and its removal', async ({openPhone}) => {
  const phone = await openPhone();
  await signInByHand(phone, 'Ann Berger', 'Highroof Inspections');
  await phone.press('Profile');
  const before = await avatarAddress(phone);

  // Nobody can press a browser's own "Cancel" from here.
  await phone.page.evaluate(`
    const {click} = HTMLInputElement.prototype;
    HTMLInputElement.prototype.click = function () {
      HTMLInputElement.prototype.click = click;
      this.dispatchEvent(new Event('cancel'));
    };
  `);
  await openAvatarMenu(phone, 'Upload a picture');
  await seesNoWaitingNotice(phone);

  const choosing = phone.page.waitForEvent('filechooser');
  await openAvatarMenu(phone, 'Upload a picture');
  await (await choosing).setFiles(picture);
  await phone.sees('Profile photo has been changed successfully');
  await phone.press('OK');
  await seesNoWaitingNotice(phone);
  await phone.page.reload();
  await phone.press('Profile');
  assert.notEqual(await avatarAddress(phone), before);

  await openAvatarMenu(phone, 'Delete');
  await phone.press('Yes');
  await phone.sees('Profile photo has been changed successfully');
  await phone.press('OK');
  await phone.press('Edit avatar');
  assert.ok(await phone.control('Delete').isDisabled());
});

journey('a new picture from the camera, cancelled first', async ({openPhone, control}) => {
  const phone = await openPhone();
  await signInByHand(phone, 'Ben Okafor', 'Highroof Inspections');
  await phone.press('Profile');
  await openAvatarMenu(phone, 'Take a picture');
  await phone.press('Cancel');
  await seesNoWaitingNotice(phone);

  const takePicture = async () => {
    await openAvatarMenu(phone, 'Take a picture');
    await phone.press('Take picture');
    await phone.press('Use photo');
  };
  const body = {Error: {Message: 'The picture is too large.'}};
  await control.answerNext({path: '/api/account/setavatar', status: 400, body});
  await takePicture();
  await phone.sees('The picture is too large.');
  await phone.press('OK');

  await control.answerNext({path: '/api/account/setavatar', status: 200, delay: 60_000});
  await takePicture();
  await phone.sees('Uploading image');
  await phone.takePicture('avatar-uploading');
  await phone.press('Cancel');
  await seesNoWaitingNotice(phone);

  await takePicture();
  await phone.sees('Profile photo has been changed successfully');
  await phone.press('OK');
  await seesNoWaitingNotice(phone);
});

journey('a typed signature, and another one in its place', async ({openPhone}) => {
  const phone = await openPhone();
  await signInByHand(phone, 'Ben Okafor', 'Highroof Inspections');
  await phone.press('Profile');
  await phone.press('Create Signature');
  await phone.fill('Your signature', 'Ben & <b>Sons</b>');
  await phone.takePicture('signature-new');
  await phone.press('Create');
  await phone.sees('The signature successfully created');

  await phone.page.reload();
  await phone.press('Profile');
  await phone.press('Signature');
  await phone.press('Replace');
  await phone.fill('Your signature', 'B. Okafor');
  await phone.press('Create');
  await phone.seesNo('Preview:');
  await phone.press('Signature');
  const shown = phone.page.getByRole('img', {name: 'Signature'});
  const address = decodeURIComponent((await shown.getAttribute('src')) ?? '');
  assert.match(address, />B\. Okafor<\/text><\/svg>$/);
});

journey('the account pages open beside the app, which stays signed in', async ({openPhone}) => {
  const phone = await openPhone();
  await signInByHand(phone, 'Ann Berger', 'Highroof Inspections');
  await phone.press('Profile');
  await phone.press('Manage account');
  for (const [entry, title] of [
    ['View account', 'Ann Berger'],
    ['Change password', 'Change password'],
    ['Two-factor authentication', 'Two-factor authentication'],
  ]) {
    const opening = phone.page.waitForEvent('popup');
    await phone.press(entry);
    const accountPage = await opening;
    await accountPage.getByRole('heading', {name: title, exact: true}).waitFor();
    await accountPage.close();
    await phone.page.getByLabel('The account page is open').waitFor({state: 'detached'});
  }
  await phone.takePicture('account-pages');
  await phone.press(/^Sign out in the web browser/);
  await phone.press('Back');
  await phone.sees('Profile details');
  await phone.page.reload();
  await phone.press('Menu');
  await phone.sees('Ann Berger');
});

journey('an account is deleted only when the service says so', async ({openPhone, control}) => {
  const phone = await openPhone();
  await signInByHand(phone, 'Ben Okafor', 'Highroof Inspections');
  await phone.press('Profile');
  await phone.press('Delete profile');
  await phone.control('No').waitFor();
  await phone.takePicture('delete-profile');
  assert.equal(await phone.control('Dismiss').count(), 0);
  await phone.press('No');
  await phone.seesNo('Are you sure you want to delete your account?');

  await control.answerNext({method: 'DELETE', path: '/api/account/delete', status: 500});
  await phone.press('Delete profile');
  await phone.press('Yes, I want to delete my profile');
  await phone.sees("Can't delete account. Please, try again");
  await phone.press('OK');

  await phone.press('Delete profile');
  await phone.press('Yes, I want to delete my profile');
  const identityPage = await openIdentityPage(phone);
  await identityPage.getByRole('button', {name: /^Ann Berger/}).waitFor();
  assert.equal(await identityPage.getByRole('button', {name: /Ben Okafor/}).count(), 0);
});

journey('a log-out asks before waiting work is lost', async ({openPhone}) => {
  const phone = await openPhone();
  await signInByHand(phone, 'Ann Berger', 'Highroof Inspections');
  await storeWaitingWork(phone);
  await phone.page.goto('/');
  await phone.press('Profile');
  await phone.press('Log Out');
  await phone.sees('Discard items.');
  await phone.press('No');
  await phone.press('Log Out');
  await phone.press('Yes');
  await phone.control("Let's go").waitFor();
});
