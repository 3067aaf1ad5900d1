import {journey} from './harness/journey';
import {signIn} from './harness/signIn';
import {until} from './harness/until';

const call = {
  Type: 'IncomingCall',
  ContentId: '103',
  ContentName: 'Chimney crack, Mill Lane 7',
  CallUUID: 'A1B2',
};

journey('look at the ring', async ({openPhone, control}) => {
  const phone = await openPhone();
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');
  await until(async () => (await control.devices())[0]?.topics.length, Boolean);
  await control.setPresentation(103, 12);
  await control.push({topic: '11', message: {messageId: '1', data: call}, how: 'foreground'});
  await phone.control('Accept').waitFor();
  await phone.takePicture('ring-390');
  for (const [w, h] of [
    [320, 568],
    [600, 960],
    [844, 390],
    [568, 320],
    [1280, 800],
  ]) {
    await phone.page.setViewportSize({width: w, height: h});
    await phone.page.waitForTimeout(300);
    await phone.takePicture(`ring-${w}`);
  }
  await phone.press('Accept');
  await phone.page.waitForTimeout(3000);
  await phone.savePicture('ring-accepted');
});
