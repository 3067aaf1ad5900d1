import {buildClient} from '../scripts/build.mjs';

const runs = 7;
const pressable = 'Pressable after ';

/**
 * The page itself says when a press on the button would reach it. The driver keeps out of the page until
 * then: the code with which it looks around would take a good part of the time that is measured.
 */
const notePressable = name => {
  const look = () => {
    const buttons = [...document.querySelectorAll('[role=button], button')];
    const button = buttons.find(({ariaLabel, textContent}) => (ariaLabel ?? textContent) === name);
    const {left, top, width, height} = button?.getBoundingClientRect() ?? {};
    const onTop = button && document.elementFromPoint(left + width / 2, top + height / 2);
    if (onTop && button.contains(onTop)) {
      console.info(`Pressable after ${performance.now()}`);
    } else {
      requestAnimationFrame(look);
    }
  };
  look();
};

/** From a navigation with nothing cached to the pressable button, on a processor a quarter as fast. */
const prepare = async ({page, context}, buttonName) => {
  const devtools = await context.newCDPSession(page);
  await devtools.send('Network.setCacheDisabled', {cacheDisabled: true});
  await devtools.send('Emulation.setCPUThrottlingRate', {rate: 4});
  await page.addInitScript(notePressable, buttonName);
  return async () => {
    const said = page.waitForEvent('console', {
      predicate: message => message.text().startsWith(pressable),
      timeout: 60_000,
    });
    await page.goto('/', {waitUntil: 'commit'});
    return Number((await said).text().slice(pressable.length));
  };
};

const median = times => times.sort((a, b) => a - b)[times.length >> 1];

export const measureColdStart = async openClient => {
  const {signIn} = await import('../journeys/harness/signIn.ts');
  const client = await buildClient({appId: 'com.vorlan.react'});
  const signedIn = await openClient(client);
  await signIn(signedIn, 'Ann Berger', 'Highroof Inspections');

  const starts = {
    empty: await prepare(await openClient(await buildClient({show: 'nothing'})), 'Ready'),
    landing: await prepare(await openClient(client), "Let's go"),
    main: await prepare(signedIn, 'Account menu'),
  };
  const times = {empty: [], landing: [], main: []};
  for (let run = 0; run < runs; run += 1) {
    for (const [screen, start] of Object.entries(starts)) {
      times[screen].push(await start());
    }
  }
  const empty = median(times.empty);
  return [
    {
      name: 'cold start to "Let\'s go" / empty screen',
      ratio: median(times.landing) / empty,
      aim: 1.5,
    },
    {
      name: 'signed-in start to main screen / empty screen',
      ratio: median(times.main) / empty,
      aim: 2,
    },
  ];
};
