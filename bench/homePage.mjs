import {buildClient} from '../scripts/build.mjs';
import {median} from './tools/measures.mjs';
import {prepareStart} from './tools/starts.mjs';

const rounds = 9;

/** The start of somebody for whom much waits, beside that of somebody who has just been invited. */
export const measureHomePage = async openClient => {
  const {signIn} = await import('../journeys/harness/signIn.ts');
  const client = await buildClient({appId: 'com.vorlan.react'});
  const start = async person => {
    const phone = await openClient(client);
    const homePage = {notifications: 2000, chats: 500, forms: 300};
    await phone.page.request.post('/control/world', {data: {homePage}});
    await signIn(phone, person, 'Lakeside Remote Care');
    return prepareStart(phone, 'Media');
  };
  const startFull = await start('Ann Berger');
  const startEmpty = await start('olga.stein@noaddress.example');
  // Each ratio is that of one round: whatever else the machine does slows both.
  const ratios = [];
  for (let round = 0; round < rounds; round += 1) {
    ratios.push((await startFull()) / (await startEmpty()));
  }
  return [
    {
      name: 'home page until a tile can be pressed: 2,000 notifications, 500 chats and 300 forms / none',
      ratio: median(ratios),
      aim: 1.3,
    },
  ];
};
