import {journey} from './harness/journey';
import type {Phone} from './harness/phone';
import {signIn} from './harness/signIn';

const close = ({page}: Phone) => page.keyboard.press('Escape');

journey('everybody can use the sessions, their menus and folders', async ({openPhone}) => {
  const phone = await openPhone();
  await phone.control("Let's go").waitFor();
  await phone.takePicture('landing');
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');
  await phone.takePicture('sessions');
  await phone.press('Menu of Roof survey, Gable Street 4');
  await phone.control('Move To').waitFor();
  await phone.takePicture('session-menu');
  await phone.press('Move To');
  await phone.control('Submit').waitFor();
  await phone.takePicture('move-to-folder');
  await close(phone);
  await phone.press('Folders');
  await phone.control('Folder Old town').waitFor();
  await phone.takePicture('folders');
});

journey('everybody can use the settings', async ({openPhone}) => {
  const phone = await openPhone();
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');
  await phone.press('Account menu');
  await phone.control('Settings').waitFor();
  await phone.takePicture('account-menu');
  await phone.press('Settings');
  await phone.page.getByRole('switch').first().waitFor();
  await phone.takePicture('app-settings');
  await phone.press('Back');
  await phone.press('Profile');
  await phone.page.getByRole('heading').first().waitFor();
  await phone.takePicture('user-settings');
});
