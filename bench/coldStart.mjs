import {buildClient} from '../scripts/build.mjs';

const runs = 7;

/** Notes in the page itself when a press on the button would reach it. */
const notePressable = name => {
  const look = () => {
    for (const button of document.querySelectorAll('[role=button], button')) {
      const {left, top, width, height} = button.getBoundingClientRect();
      const isNamed = (button.ariaLabel ?? button.textContent) === name;
      const onTop = isNamed && document.elementFromPoint(left + width / 2, top + height / 2);
      if (onTop && button.contains(onTop)) {
        window.pressableAfter = performance.now();
        return;
      }
    }
    requestAnimationFrame(look);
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
    await page.goto('/');
    const time = await page.waitForFunction(() => window.pressableAfter, null, {timeout: 60_000});
    return time.jsonValue();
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
