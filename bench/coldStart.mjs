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
      aim: 2.4,
    },
    {
      name: 'signed-in start to the first session / empty screen that waits for the same answers',
      ratio: median(ratios.main),
      aim: 3.5,
    },
  ];
};

/** What users of a poor network feel: how often the start waits for one answer before the next. */
export const measureSlowNetwork = async openClient => {
  const {signIn} = await import('../journeys/harness/signIn.ts');
  const phone = await openClient(await buildClient({appId: 'com.vorlan.react'}));
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');
  const start = await prepareStart(phone, 'Roof survey', {slowdown: 1});
  const times = {0: [], [LATE]: []};
  const delayAnswers = await prepareDelay(phone);
  for (let round = 0; round < slowRounds; round += 1) {
    for (const lateness of [0, LATE]) {
      delayAnswers(lateness);
      times[lateness].push(await start());
    }
  }
  return [
    {
      name: 'signed-in start with every answer 2 s late: seconds more than with answers at once',
      ratio: (median(times[LATE]) - median(times[0])) / 1000,
      aim: 3,
    },
  ];
};
