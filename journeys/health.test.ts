import assert from 'node:assert/strict';
import {journey} from './harness/journey';
import type {Phone} from './harness/phone';
import {signIn, signInByHand} from './harness/signIn';
import {until} from './harness/until';

const measurements = '**/health-device-service/api/healthData/v2**';
const prompt = 'Connect to Health Connect';
const android = 1;

const openVisit = async (phone: Phone, name: RegExp) => {
  await phone.press('Home');
  await phone.press('Visits');
  await phone.press(name);
  await phone.press('Users');
};

journey('what a phone measures reaches the service, each value once', async world => {
  const {openPhone, control} = world;
  const reached = async () => {
    const kept = (await control.measurements()).filter(({vendorType}) => vendorType === android);
    return {all: kept.length, different: new Set(kept.map(({createdOn}) => createdOn)).size};
  };
  const expectEachOnce = async (count: number) =>
    assert.deepEqual(await until(reached, ({all}) => all >= count), {all: count, different: count});
  const phone = await openPhone();
  const visit = async () => {
    await phone.press('Profile');
    await phone.press('Health');
  };
  await control.setHealthStore({isAllowed: false, pulses: 2500});
  await signIn(phone, 'Ann Berger', 'Harbour Home Care');
  await phone.press('Health');
  await phone.press('Connect');
  await phone.seesNo(prompt);
  await control.setHealthStore({isAllowed: true});
  await visit();
  await phone.sees(prompt);
  await phone.takePicture('health-prompt');

  // The service takes the second portion, but the network is gone before it can say so.
  let posts = 0;
  await phone.page.route(measurements, async route => {
    posts += route.request().method() === 'POST' ? 1 : 0;
    if (posts === 2) {
      await route.fetch();
    }
    await (posts < 2 ? route.continue() : route.abort());
  });
  await phone.press('Connect');
  await until(reached, ({all}) => all > 1000);
  await phone.page.unroute(measurements);
  await phone.page.reload();
  await phone.press('Health');
  await expectEachOnce(2500);
  await phone.seesNo(prompt);

  await control.setHealthStore({pulses: 3});
  await openVisit(phone, /^Blood pressure, Mr Keita/);
  await expectEachOnce(2503);
  await phone.press('Back');

  await control.setHealthStore({isAllowed: false, pulses: 1});
  await phone.press('Health');
  await phone.sees(prompt);
  await phone.press('Cancel');

  // The phone still lets the app read, but whoever signs in next has not been asked.
  await control.setHealthStore({isAllowed: true});
  await phone.press('Profile');
  await phone.press('Log Out');
  await signInByHand(phone, 'Maria del Carmen Soto', 'Harbour Home Care');
  await phone.press('Health');
  await phone.sees(prompt);
  await expectEachOnce(2503);
});

/** Each measure, and how its unit reads in both systems. */
const measures: [name: RegExp, metric: RegExp, imperial: RegExp][] = [
  [/^Blood Glucose/, /\d mmol\/L$/, /\d mg\/dL$/],
  [/^Oxygen Saturation/, /\d%$/, /\d%$/],
  [/^Blood Pressure/, /\d mmHg$/, /\d mmHg$/],
  [/^Body Temperature/, /\d°C$/, /\d°F$/],
  [/^Heart Rate/, /\d BMP$/, /\d BMP$/],
  [/^Resting Heart Rate/, /\d BMP$/, /\d BMP$/],
  [/^Height/, /^182.8 cm$/, /^6'$/],
  [/^Weight/, /\d kg$/, /\d lb$/],
];

const shownTime = (phone: Phone) =>
  phone
    .text(/^\d.* \d{4}$/)
    .first()
    .innerText();

/** By day, week and month, each over another stretch of time. */
const lookThroughCharts = async (phone: Phone, system: 'metric' | 'imperial') => {
  for (const [name, metric, imperial] of measures) {
    await phone.press(name);
    const times = new Set<string>();
    for (const level of ['Day', 'Week', 'Month']) {
      await phone.press(level);
      await phone.sees(system === 'metric' ? metric : imperial);
      times.add(await shownTime(phone));
    }
    assert.equal(times.size, 3);
    await phone.press('Back');
  }
};

journey(
  'a patient and the carer look through the same values, each in their units',
  async world => {
    const [ann, maria] = [await world.openPhone(), await world.openPhone()];
    await signIn(ann, 'Ann Berger', 'Harbour Home Care');
    await ann.press('Health');
    await ann.press('Cancel');
    await lookThroughCharts(ann, 'metric');

    // Older measurements come while the user pans back.
    await ann.press(/^Heart Rate/);
    await ann.press('Month');
    const {mouse} = ann.page;
    await ann.takePicture('health-chart');
    await ann.press('Settings');
    await ann.press('Back');
    const latest = await shownTime(ann);
    for (let pan = 0; pan < 4; pan += 1) {
      await mouse.move(80, 500);
      await mouse.down();
      await mouse.move(360, 500, {steps: 4});
      await mouse.up();
    }
    await until(
      () => shownTime(ann),
      time => time !== latest,
    );
    await ann.sees(/\d BMP$/);
    await ann.press('Month');
    await ann.press('Back');

    await signIn(maria, 'Maria del Carmen Soto', 'Harbour Home Care');
    await openVisit(maria, /^Blood pressure, Mr Keita/);
    await maria.press(/^Menu of olga/);
    await maria.press('Show Health Info');
    await maria.sees('02/11/1948');
    await maria.sees('Quay Lane 7');
    await maria.takePicture('health-of-participant');
    await lookThroughCharts(maria, 'imperial');
  },
);

journey('hospitals nearby are found, called and gone to', async ({openPhone, control}) => {
  const phone = await openPhone();
  await signIn(phone, 'Ann Berger', 'Harbour Home Care');
  // Refused, until it is granted further down.
  await phone.context.grantPermissions([]);
  await phone.press('Hospitals');
  await phone.press('Enable map');
  await phone.sees(/check location permissions/);
  await phone.context.setGeolocation({latitude: 53.55, longitude: 9.99});
  await phone.context.grantPermissions(['geolocation']);
  await control.answerNext({path: '/api/places/hospitals', status: 500});
  await phone.press('Enable map');

  await phone.press('List of hospitals');
  await phone.press('Retry');
  await phone.sees('Harbour Heart Centre');
  await phone.takePicture('hospitals');
  await until(
    async () => {
      await phone.page.mouse.move(200, 600);
      await phone.page.mouse.wheel(0, 2000);
      return phone.text('Riverside Eye Hospital').count();
    },
    count => count > 0,
  );
  await phone.press('Old Market 27, Harbour');
  await phone.page.bringToFront();
  await phone.page.keyboard.press('Escape');

  // Two of them share a house.
  await phone.press(/^Harbour Clinic/);
  await phone.sees('Harbour General Hospital');
  // At last: the browser would now ask for an app that can call.
  await phone.press('+49 40 555 101');
  const links = await until(
    async () => (await control.notes()).filter(({kind}) => kind === 'linkOpened'),
    ({length}) => length === 2,
  );
  assert.match(JSON.stringify(links), /query_place_id=hospital-25.*tel:\+49 40 555 101/);
});
