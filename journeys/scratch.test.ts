import {journey} from './harness/journey';
import {signIn} from './harness/signIn';

journey('look', async ({openPhone}) => {
  const phone = await openPhone();
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');
  await phone.press('Menu');
  await phone.press(/^Notifications/);
  await phone.sees('Today');
  await phone.savePicture('feed-390');
  await phone.page.setViewportSize({width: 320, height: 640});
  await phone.savePicture('feed-320');
  await phone.page.setViewportSize({width: 600, height: 900});
  await phone.savePicture('feed-600');
  await phone.page.setViewportSize({width: 390, height: 844});
  await phone.press('Filter');
  await phone.sees('Apply');
  await phone.savePicture('feed-filter');
});
