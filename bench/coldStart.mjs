import {buildClient} from '../scripts/build.mjs';
import {median} from './tools/measures.mjs';
import {LATE, prepareDelay} from './tools/slowAnswers.mjs';
import {prepareStart} from './tools/starts.mjs';

const rounds = 15;
const slowRounds = 5;

/** The answers without which the start shows nothing. */
const answers = {
  landing: ['/api/account/pingApi'],
  main: [
    '/api/account/pingApi',
    '/api/account/me',
    '/api/permissions/tenant',
    '/tenant-service/api/config/highroof',
    '/tenant-service/api/tenantStorages',
    '/api/config/getvideobridgeconfig',
    '/api/policies/needsUpdate',
    '/api/contents/geosearch?isWebUser=false',
  ],
};

const getEmptyPage = paths => `/?${new URLSearchParams(paths.map(path => ['answer', path]))}`;

export const measureColdStart = async openClient => {
  const {signIn} = await import('../journeys/harness/signIn.ts');
  const client = await buildClient({appId: 'com.vorlan.react'});
  const signedIn = await openClient(client);
  await signIn(signedIn, 'Ann Berger', 'Highroof Inspections');

  const emptyClient = await buildClient({show: 'nothing'});
  const openEmpty = async paths =>
    prepareStart(await openClient(emptyClient), 'Ready', {address: getEmptyPage(paths)});
  const starts = {
    landing: [
      await prepareStart(await openClient(client), "Let's go"),
      await openEmpty(answers.landing),
    ],
    main: [await prepareStart(signedIn, 'Roof survey'), await openEmpty(answers.main)],
  };
  // Each ratio is that of one round: whatever else the machine does slows both.
  const ratios = {landing: [], main: []};
  for (let round = 0; round < rounds; round += 1) {
    for (const [screen, [start, startEmpty]] of Object.entries(starts)) {
      ratios[screen].push((await start()) / (await startEmpty()));
    }
  }
  return [
    {
      name: 'cold start to "Let\'s go" / empty screen that waits for the same answers',
      ratio: median(ratios.landing),
      aim: 2.6,
    },
    {
      name: 'signed-in start to the first session / empty screen that waits for the same answers',
      ratio: median(ratios.main),
      aim: 4.7,
    },
  ];
};

/** Runs in the page. */
const letTokenRunOut = () => {
  const token = JSON.parse(sessionStorage.ACCESS_TOKEN);
  sessionStorage.ACCESS_TOKEN = JSON.stringify({...token, accessTokenExpirationTimestamp: 0});
};

/**
 * What users of a poor network feel: how often the start waits for one answer before the next. After a
 * break their token has run out, and comes first.
 */
export const measureSlowNetwork = async openClient => {
  const {signIn} = await import('../journeys/harness/signIn.ts');
  const phone = await openClient(await buildClient({appId: 'com.vorlan.react'}));
  const {page} = phone;
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');
  const start = await prepareStart(phone, 'Roof survey', {slowdown: 1});
  const delayAnswers = await prepareDelay(phone);
  const times = {atOnce: [], late: [], afterBreak: []};
  for (let round = 0; round < slowRounds; round += 1) {
    for (const [kind, list] of Object.entries(times)) {
      delayAnswers(kind === 'atOnce' ? 0 : LATE);
      if (kind === 'afterBreak') {
        await page.evaluate(letTokenRunOut);
      }
      const time = await start();
      // Sessions that show without a network are no start.
      const isOnline = await page.getByLabel('Online', {exact: true}).first().isVisible();
      list.push(isOnline ? time : Number.POSITIVE_INFINITY);
    }
  }
  const secondsMore = kind => (median(times[kind]) - median(times.atOnce)) / 1000;
  const name = 'signed-in start with every answer 2 s late';
  return [
    {name: `${name}: seconds more than with answers at once`, ratio: secondsMore('late'), aim: 3},
    {name: `${name}, after a break: seconds more`, ratio: secondsMore('afterBreak'), aim: 5},
  ];
};
