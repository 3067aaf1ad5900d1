import {buildClient} from '../scripts/build.mjs';
import {compareScrolls, median} from './tools/measures.mjs';

const keyPresses = 21;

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

  return [
    {
      name: 'a key in the search: 5,000 sessions / 50',
      ratio: median(times.many) / median(times.few),
      aim: 2,
    },
    {
      name: 'longest frame of a scroll to the end: 5,000 sessions / 50',
      ratio: await compareScrolls(phones, 'Menu of '),
      aim: 2,
    },
  ];
};
