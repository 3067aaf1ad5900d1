import {buildClient} from '../scripts/build.mjs';
import {compareScrolls, median} from './tools/measures.mjs';

const openings = 15;
/** Some 250 pages: to the end it would take minutes. */
const scrolledFrames = 300;

/** Runs in the page: presses a page of the list and tells how long its picture takes to show. */
const openPage = async name => {
  const find = label => document.querySelector(`[role=button][aria-label^="${label}"]`);
  const nextFrame = () => new Promise(requestAnimationFrame);
  const isShown = () => document.querySelector(`img[alt="${name}"]`)?.complete;
  const pressedAt = performance.now();
  find(`${name},`).click();
  while (!isShown()) {
    await nextFrame();
  }
  const time = performance.now() - pressedAt;
  find('Close page').click();
  while (find('Close page')) {
    await nextFrame();
  }
  return time;
};

/** A session with 2,000 photos beside one with 50. */
export const measurePageList = async openClient => {
  const {openMedia} = await import('../journeys/harness/openMedia.ts');
  const client = await buildClient({appId: 'com.vorlan.react'});
  const open = async pages => {
    const phone = await openClient(client);
    await phone.page.request.post('/control/world', {data: {pages}});
    await openMedia(phone, 'Ann Berger', 'Balcony, Elm Row 3');
    await phone.control('Menu of Photo 1').waitFor();
    return phone;
  };
  const phones = {many: await open(2000), few: await open(50)};

  const times = {many: [], few: []};
  for (let opening = 0; opening < openings; opening += 1) {
    for (const [list, {page}] of Object.entries(phones)) {
      await page.bringToFront();
      times[list].push(await page.evaluate(openPage, 'Photo 1'));
    }
  }
  return [
    {
      name: 'opening a page: 2,000 pages / 50',
      ratio: median(times.many) / median(times.few),
      aim: 1.5,
    },
    {
      name: 'longest frame of a scroll through the pages: 2,000 / 50',
      ratio: await compareScrolls(phones, 'Menu of Photo', scrolledFrames),
      aim: 1.5,
    },
  ];
};
