import {buildClient} from '../scripts/build.mjs';

const keyPresses = 21;
const scrolls = 3;
/** Points a frame: a strong fling of the thumb. */
const speed = 300;

/** Runs in the page: notes how long after each key press the list shows what was asked for. */
const watchKeys = () => {
  const isInView = name => {
    const row = document.querySelector(`[role=button][aria-label^="${name}"]`);
    const top = row?.getBoundingClientRect().top ?? -1;
    return top >= 0 && top < window.innerHeight;
  };
  // Without a search these stand near the top; they hold no "b".
  const isDrawn = search => isInView('Solar panels, Ridge Road 12') !== (search === 'b');

  /** A message sent from a frame arrives when that frame has been painted. */
  const afterPainting = () =>
    new Promise(resolve => {
      requestAnimationFrame(() => {
        const {port1, port2} = new MessageChannel();
        port1.onmessage = () => resolve(performance.now());
        port2.postMessage(null);
      });
    });

  const note = async ({timeStamp, target}) => {
    window.timeOfKey = undefined;
    let paintedAt;
    do {
      paintedAt = await afterPainting();
    } while (!isDrawn(target.value));
    window.timeOfKey = paintedAt - timeStamp;
  };
  window.addEventListener('keydown', note, {capture: true});
};

const timeKey = async ({page}, key) => {
  await page.bringToFront();
  await page.keyboard.press(key);
  const time = await page.waitForFunction(() => window.timeOfKey);
  return time.jsonValue();
};

/** Runs in the page: scrolls to the end, then up and down until enough frames have passed. */
const scrollThrough = async ({speed, minFrames}) => {
  let list = document.querySelector('[aria-label^="Menu of "]');
  while (getComputedStyle(list).overflowY !== 'auto') {
    list = list.parentElement;
  }
  const nextFrame = () => new Promise(requestAnimationFrame);
  let last = await nextFrame();
  let longest = 0;
  let frames = 0;
  let step = speed;
  let hasReachedEnd = false;
  while (!hasReachedEnd || frames < minFrames) {
    const before = list.scrollTop;
    list.scrollTop += step;
    if (list.scrollTop === before) {
      step = -step;
      hasReachedEnd = true;
    }
    const now = await nextFrame();
    longest = Math.max(longest, now - last);
    last = now;
    frames += 1;
  }
  list.scrollTop = 0;
  return {longest, frames};
};

const median = times => times.sort((a, b) => a - b)[times.length >> 1];

/** The list of somebody with 5,000 sessions beside that of somebody with 50. */
export const measureSessionsList = async openClient => {
  const {signIn} = await import('../journeys/harness/signIn.ts');
  const client = await buildClient({appId: 'com.vorlan.react'});
  const open = async sessions => {
    const phone = await openClient(client);
    await phone.page.request.post('/control/world', {data: {sessions}});
    await signIn(phone, 'Ann Berger', 'Highroof Inspections');
    await phone.control('Menu of Solar panels, Ridge Road 12').waitFor();
    await phone.page.evaluate(watchKeys);
    await phone.field('Search').click();
    return phone;
  };
  const phones = {many: await open(5000), few: await open(50)};

  const times = {many: [], few: []};
  for (let press = 0; press < keyPresses; press += 1) {
    for (const [list, phone] of Object.entries(phones)) {
      times[list].push(await timeKey(phone, 'b'), await timeKey(phone, 'Backspace'));
    }
  }

  const frames = {many: [], few: []};
  for (let scroll = 0; scroll < scrolls; scroll += 1) {
    let minFrames = 0;
    for (const [list, {page}] of Object.entries(phones)) {
      await page.bringToFront();
      const scrolled = await page.evaluate(scrollThrough, {speed, minFrames});
      minFrames = scrolled.frames;
      frames[list].push(scrolled.longest);
    }
  }

  return [
    {
      name: 'a key in the search: 5,000 sessions / 50',
      ratio: median(times.many) / median(times.few),
      aim: 2,
    },
    {
      name: 'longest frame of a scroll to the end: 5,000 sessions / 50',
      // The machine's own hiccups fall into some of the scrolls, those of a slow list into all.
      ratio: Math.min(...frames.many) / Math.min(...frames.few),
      aim: 2,
    },
  ];
};
