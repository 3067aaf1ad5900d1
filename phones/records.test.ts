import assert from 'node:assert/strict';
import {signedInCaller} from '../service/testing/caller';
import {phoneJourney} from './harness/journey';

const signature = `<svg width="300" height="100">
  <g id="a"><use href="#a"/></g>
  <image href="https://stranger.example/seen.png" width="9" height="9"/>
  <rect x="abc" width="9" height="9"/>
  <text x="50%" y="55%">Ann Berger</text>
</svg>`;

phoneJourney('a record opens whatever its signature holds', async ({phone}) => {
  const call = await signedInCaller(phone.device.serviceAddress, 11, 'highroof');
  const sent = [
    await call('/api/users/signature', {method: 'PUT', body: {value: signature, type: 2}}),
    await call('/api/contentformrecord/create', {
      method: 'POST',
      body: {contentFormId: 501, type: 1},
    }),
  ];
  assert.deepEqual(
    sent.map(({status}) => status),
    [200, 200],
  );

  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.press(/^Roof survey, Gable Street 4, /);
  await phone.press('Checklists');
  await phone.press(/^Roof inspection/);
  await phone.press('Menu');
  await phone.press('Open records');
  // Named by its time, and the newest comes last.
  await phone.press(/^[A-Z][a-z]{2} \d+, \d{4} \d+:\d\d [AP]M$/);
  await phone.sees('Signature');
  await phone.nativeView('RNSVGText');
});
