import {journey} from './harness/journey';
import {signIn} from './harness/signIn';
import {until} from './harness/until';
const call = {Type: 'IncomingCall', ContentId: '103', ContentName: 'Chimney crack, Mill Lane 7', CallUUID: 'A1B2'};
journey('debug', async ({openPhone, control}) => {
  const phone = await openPhone();
  phone.page.on('console', m => console.log('C', m.type(), m.text()));
  phone.page.on('pageerror', e => console.log('E', e.stack));
  phone.page.on('requestfailed', r => console.log('RF', r.url()));
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');
  await until(async () => (await control.devices())[0]?.topics.length, Boolean);
  await control.setPresentation(103, 12);
  await control.push({topic: '11', message: {messageId: '1', data: call}, how: 'foreground'});
  await phone.page.waitForTimeout(3000);
  console.log(await phone.page.evaluate(() => document.querySelector('dialog')?.outerHTML));
});
