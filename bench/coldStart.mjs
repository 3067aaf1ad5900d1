import {buildClient} from '../scripts/build.mjs';

const rounds = 15;
const REST = 700;
const pressable = 'Pressable after ';

/**
 * The page itself says when a press on the button would reach it. The driver keeps out of the page until
 * then: the code with which it looks around would take a good part of the time that is measured.
 */
const notePressable = name => {
  const look = () => {
    const buttons = [...document.querySelectorAll('[role=button], button')];
    const button = buttons.find(({ariaLabel, textContent}) =>
      (ariaLabel ?? textContent).startsWith(name),
    );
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
    const time = Number((await said).text().slice(pressable.length));
    // What a page fetches ahead after its start must not slow down the next one.
    await page.waitForTimeout(REST);
    return time;
  };
};

const median = numbers => numbers.toSorted((a, b) => a - b)[numbers.length >> 1];

export const measureColdStart = async openClient => {
  const {signIn} = await import('../journeys/harness/signIn.ts');
  const client = await buildClient({appId: 'com.vorlan.react'});
  const signedIn = await openClient(client);
  await signIn(signedIn, 'Ann Berger', 'Highroof Inspections');

  const starts = {
    empty: await prepare(await openClient(await buildClient({show: 'nothing'})), 'Ready'),
    landing: await prepare(await openClient(client), "Let's go"),
    main: await prepare(signedIn, 'Roof survey'),
  };
  // Each ratio is that of one round: whatever else the machine does slows all three.
  const ratios = {landing: [], main: []};
  for (let round = 0; round < rounds; round += 1) {
    const empty = await starts.empty();
    for (const [screen, all] of Object.entries(ratios)) {
      all.push((await starts[screen]()) / empty);
    }
  }
  return [
    {
      name: 'cold start to "Let\'s go" / empty screen',
      ratio: median(ratios.landing),
      aim: 1.5,
    },
    {
      name: 'signed-in start to the first session / empty screen',
      ratio: median(ratios.main),
      aim: 2,
    },
  ];
};
