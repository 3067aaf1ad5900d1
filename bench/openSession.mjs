import {buildClient} from '../scripts/build.mjs';
import {median} from './tools/measures.mjs';
import {LATE, prepareDelay} from './tools/slowAnswers.mjs';

const rounds = 9;
const slowRounds = 5;
const full = 'Balcony, Elm Row 3';
const empty = 'Church tower, as a guest';

/** Runs in the page: how long after the press on a session its first tab answers to a thumb. */
const timeOpening = async name => {
  const isOnTop = element => {
    const {left, top, width, height} = element.getBoundingClientRect();
    return element.contains(document.elementFromPoint(left + width / 2, top + height / 2));
  };
  const find = label =>
    [...document.querySelectorAll('[role=button], [role=tab]')].find(
      element => (element.ariaLabel ?? element.textContent).startsWith(label) && isOnTop(element),
    );
  const nextFrame = () => new Promise(requestAnimationFrame);
  const session = find(name);
  const start = performance.now();
  session.click();
  while (!find('Check in') || !find('Tracking')) {
    await nextFrame();
  }
  return performance.now() - start;
};

const openAndClose = async (phone, name) => {
  await phone.control(new RegExp(`^${name}`)).scrollIntoViewIfNeeded();
  const time = await phone.page.evaluate(timeOpening, name);
  await phone.press('Back');
  await phone.control(new RegExp(`^${name}`)).waitFor();
  return time;
};

/** Ann's phone, which knows where it is. */
const openPhone = async openClient => {
  const {signIn} = await import('../journeys/harness/signIn.ts');
  const phone = await openClient(await buildClient({appId: 'com.vorlan.react'}));
  await phone.context.setGeolocation({latitude: 52.52, longitude: 13.41});
  await phone.context.grantPermissions(['geolocation']);
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');
  return phone;
};

/** A session with years of work beside one that has just been made. */
export const measureOpening = async openClient => {
  const {controlOf} = await import('../journeys/harness/control.ts');
  const phone = await openPhone(openClient);
  const control = controlOf(new URL(phone.page.url()).origin);
  await control.fillSession({pages: 500, forms: 40, answers: 5000});

  const online = [];
  for (let round = 0; round < rounds; round += 1) {
    // Each ratio is that of one round: whatever else the machine does slows both.
    const timeOfFull = await openAndClose(phone, full);
    online.push(timeOfFull / (await openAndClose(phone, empty)));
  }

  // Without a network only the last session opens, so one comes after the other.
  const offline = {};
  for (const name of [full, empty]) {
    await openAndClose(phone, name);
    await control.goOffline();
    await phone.sees('Disconnected');
    const times = [];
    for (let round = 0; round < rounds; round += 1) {
      times.push(await openAndClose(phone, name));
    }
    offline[name] = median(times);
    await control.goOnline();
    await phone
      .control('Online')
      .or(phone.page.getByRole('img', {name: 'Online'}))
      .first()
      .waitFor();
  }
  const what = 'a session with 500 pages, 40 forms and 5,000 answers / an empty one';
  return [
    {name: `opening ${what}`, ratio: median(online), aim: 1.5},
    {name: `offline: opening ${what}`, ratio: offline[full] / offline[empty], aim: 1.5},
  ];
};

/** What users of a poor network feel: how often an opening waits for one answer before the next. */
export const measureSlowOpening = async openClient => {
  const phone = await openPhone(openClient);
  const delayAnswers = await prepareDelay(phone);
  const [atOnce, late, lateFromAnother] = [[], [], []];
  for (let round = 0; round < slowRounds; round += 1) {
    delayAnswers(0);
    atOnce.push(await openAndClose(phone, full));
    delayAnswers(LATE);
    late.push(await openAndClose(phone, full));
    lateFromAnother.push(await openAndClose(phone, empty));
  }
  return [
    {
      name: 'opening a session with every answer 2 s late: seconds more than with answers at once',
      ratio: (median(late) - median(atOnce)) / 1000,
      aim: 4,
    },
    {
      name: 'every answer 2 s late: opening another session / the last one again',
      ratio: median(lateFromAnother) / median(late),
      aim: 1.4,
    },
  ];
};
