import {buildClient} from '../scripts/build.mjs';
import {compareScrolls} from './tools/measures.mjs';

/** The feed comes in pages: all of them are there before anything is measured. */
const openFeed = async (openClient, client, notifications) => {
  const {signIn} = await import('../journeys/harness/signIn.ts');
  const phone = await openClient(client);
  await phone.page.request.post('/control/world', {data: {notifications}});
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');
  await phone.press('Menu');
  await phone.press(/^Notifications/);
  await phone.sees('Today');
  await phone.page.mouse.move(200, 400);
  const oldest = phone.page.getByText(`The first of ${notifications}`);
  while (!(await oldest.isVisible())) {
    await phone.page.mouse.wheel(0, 10_000);
    await phone.page.waitForTimeout(30);
  }
  return phone;
};

/** The notifications of somebody who has read none of 2,000 beside those of somebody with 50. */
export const measureNotifications = async openClient => {
  const client = await buildClient({appId: 'com.vorlan.react'});
  const phones = {
    many: await openFeed(openClient, client, 2000),
    few: await openFeed(openClient, client, 50),
  };
  return [
    {
      name: 'longest frame of a scroll through 2,000 notifications / 50',
      ratio: await compareScrolls(phones, 'Menu of '),
      aim: 2,
    },
  ];
};
