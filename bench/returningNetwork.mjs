import {setTimeout as pause} from 'node:timers/promises';
import {buildClient} from '../scripts/build.mjs';

/** All has been fetched when nothing more comes for so long, in milliseconds. */
const QUIET = 3000;

/** Gives what a page has fetched so far, once it rests. */
const countBytes = async page => {
  const network = await page.context().newCDPSession(page);
  let bytes = 0;
  let last = Date.now();
  network.on('Network.dataReceived', ({dataLength}) => {
    bytes += dataLength;
    last = Date.now();
  });
  await network.send('Network.enable');
  return async () => {
    while (Date.now() - last < QUIET) {
      await pause(QUIET / 10);
    }
    return bytes;
  };
};

/** What a phone fetches when the network comes back while its user is in a session. */
export const measureReturn = async openClient => {
  const {signIn} = await import('../journeys/harness/signIn.ts');
  const {controlOf} = await import('../journeys/harness/control.ts');
  const client = await buildClient({appId: 'com.vorlan.react'});
  const measure = async sessions => {
    const phone = await openClient(client);
    const control = controlOf(new URL(phone.page.url()).origin);
    await phone.page.request.post('/control/world', {data: {sessions}});
    await signIn(phone, 'Ann Berger', 'Highroof Inspections');
    await phone.fill('Search', 'Solar');
    await phone.press(/^Solar panels, Ridge Road 12/);
    await phone.press('Media');
    const fetched = await countBytes(phone.page);
    const before = await fetched();
    await control.goOffline();
    await phone.sees('Disconnected');
    await control.goOnline();
    await phone.page.getByRole('img', {name: 'Online'}).waitFor();
    const after = await fetched();
    await phone.close();
    return after - before;
  };
  const few = await measure(10);
  return [
    {
      name: 'bytes of a returning network, in a session: 1,000 sessions in the tenant / 10',
      ratio: (await measure(1000)) / few,
      aim: 1.2,
    },
  ];
};
