import {buildClient} from '../scripts/build.mjs';
import {longestFrame} from './tools/measures.mjs';

const pans = 5;

const pan = async ({mouse}) => {
  await mouse.move(60, 500);
  await mouse.down();
  // Back and forth: the same stretch shows at the end as at the start.
  for (let move = 0; move <= 120; move += 1) {
    await mouse.move(200 - 140 * Math.cos((move * Math.PI) / 60), 500);
  }
  await mouse.up();
};

/** A month of somebody whose watch measures all day beside that of somebody who does it by hand. */
export const measureHealthChart = async openClient => {
  const {signIn} = await import('../journeys/harness/signIn.ts');
  const client = await buildClient({appId: 'com.vorlan.react'});
  const open = async pulses => {
    const phone = await openClient(client);
    await phone.page.request.post('/control/world', {data: {pulses}});
    await signIn(phone, 'Ann Berger', 'Harbour Home Care');
    await phone.press('Health');
    await phone.press('Cancel');
    await phone.press(/^Heart Rate/);
    await phone.press('Month');
    return phone;
  };
  const phones = {many: await open(10_000), few: await open(100)};

  const frames = {many: [], few: []};
  for (let count = 0; count < pans; count += 1) {
    for (const [chart, {page}] of Object.entries(phones)) {
      await page.bringToFront();
      const longest = page.evaluate(longestFrame);
      await pan(page);
      frames[chart].push(await longest);
    }
  }
  return [
    {
      name: 'longest frame while panning a chart: 10,000 measurements / 100',
      // The machine's own hiccups fall into some of the pans, those of a slow chart into all.
      ratio: Math.min(...frames.many) / Math.min(...frames.few),
      aim: 1.5,
    },
  ];
};
