import assert from 'node:assert/strict';
import {setTimeout as pause} from 'node:timers/promises';
import {until} from '../journeys/harness/until';
import {phoneJourney} from './harness/journey';
import type {Phone} from './harness/phone';
import {takePhotoOffline} from './harness/takePhotoOffline';

const chimney = 'Chimney crack, Mill Lane 7';
const solar = 'Solar panels, Ridge Road 12';

const call = (CallUUID: string, ContentId = '103', ContentName = chimney) => ({
  data: {Type: 'IncomingCall', CallUUID, ContentId, ContentName},
});

const namesOf = ({device}: Phone) => [
  ...device.notices.map(({body}) => body),
  ...[...device.calls.values()].map(({state}) => state),
];

const ring = async (phone: Phone, callId: string) => {
  phone.receivePush(call(callId));
  await until(
    async () => namesOf(phone),
    names => names.some(name => name === 'rings' || name === 'The call has been started'),
  );
};

const withdraw = (phone: Phone, CallUUID: string) =>
  phone.receivePush({data: {Type: 'CancelIncomingCall', CallUUID}});

const accept = (phone: Phone) =>
  phone.system === 'ios' ? phone.onCallScreen('answer') : phone.pressNotice(chimney, 'Accept');
const decline = (phone: Phone) =>
  phone.system === 'ios' ? phone.onCallScreen('hangUp') : phone.pressNotice(chimney, 'Decline');

/** What the phone shows of calls, now and later. */
const isQuiet = async (phone: Phone) => {
  await until(
    async () => [...namesOf(phone), ...phone.device.planned],
    ({length}) => length === 0,
  );
};

phoneJourney('a call is taken wherever the app is', async ({phone, control}) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await control.setPresentation(103, 12);

  await ring(phone, 'in-front');
  accept(phone);
  await phone.sees('Join call');
  await until(
    async () => namesOf(phone),
    names => names.join() === 'runs',
  );
  // Who hangs up on the phone's call screen doesn't want to join.
  phone.onCallScreen('hangUp');
  await phone.sees('Account menu');
  await isQuiet(phone);

  phone.leaveApp();
  await ring(phone, 'behind-others');
  accept(phone);
  await phone.press('Close');
  await phone.sees('Account menu');
  await isQuiet(phone);

  await phone.endApp();
  phone.device.isLocked = phone.system === 'ios';
  await ring(phone, 'ended');
  // Android would fall asleep before it rings.
  assert.equal(phone.device.tasks.size, phone.system === 'android' ? 1 : 0);
  phone.unlock();
  accept(phone);
  await phone.press('Join call');
  if (phone.system === 'android') {
    phone.device.plugUsbHeadset();
    await phone.press('Audio output');
    await phone.press('Headset');
  }
  await phone.press('Turn microphone off');
  phone.onCallScreen('unmute');
  await phone.sees('Turn microphone off');

  phone.receivePush(call('late'));
  await pause(1000);
  assert.deepEqual(namesOf(phone), ['runs']);

  await control.setPresentation(102, 12);
  phone.receivePush(call('second', '102', solar));
  await pause(1000);
  if (phone.system === 'ios') {
    assert.deepEqual(namesOf(phone), ['runs']);
    return;
  }
  phone.pressNotice(solar, 'Accept');
  await phone.sees('Join call');
  // Whoever changes his mind there is seen and heard in the other call.
  await ring(phone, 'third');
  accept(phone);
  await until(
    async () => [...phone.device.calls.values()].map(({name}) => name),
    names => names.join() === chimney,
  );
  await phone.press('Turn microphone off');
  await phone.press('Join call');
  await phone.sees('Hang up');
});

phoneJourney('a call that isn’t taken leaves what it should', async ({phone, control}) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await control.setPresentation(103, 12);

  await ring(phone, 'declined');
  decline(phone);
  await isQuiet(phone);

  await ring(phone, 'withdrawn');
  withdraw(phone, 'WITHDRAWN');
  await isQuiet(phone);

  if (phone.system === 'android') {
    await ring(phone, 'swiped-away');
    phone.swipeAway(chimney);
    await isQuiet(phone);
  }

  await ring(phone, 'offline');
  phone.goOffline();
  await phone.sees('Disconnected');
  accept(phone);
  await phone.press('OK');
  await isQuiet(phone);
  phone.goOnline();

  await phone.endApp();
  await ring(phone, 'missed');
  await phone.endApp();
  phone.letRingOut();
  assert.deepEqual(namesOf(phone), ['Missed call']);
  phone.pressNotice(chimney);
  await phone.press('Media');
});

phoneJourney('whoever joins in the app has answered the ring', async ({phone, control}) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.press(/^Chimney crack, Mill Lane 7, /);
  await control.setPresentation(103, 12);
  await phone.press('Start a call');
  await ring(phone, 'late');
  await phone.press('Join call');
  await phone.sees('Turn camera off');
  await until(
    async () => [...namesOf(phone), ...phone.device.planned],
    names => names.join() === 'runs',
  );
});

phoneJourney('whoever joins another call misses the one that rings', async ({phone, control}) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.press(/^Chimney crack, Mill Lane 7, /);
  await phone.press('Start a call');
  await control.setPresentation(102, 12);
  phone.receivePush(call('other', '102', solar));
  await until(async () => namesOf(phone).length, Boolean);
  await phone.press('Join call');
  await phone.sees('Turn camera off');
  phone.letRingOut();
  assert.deepEqual(
    phone.device.notices.map(({title, body}) => [title, body]),
    [[solar, 'Missed call']],
  );
});

phoneJourney(
  'a call is taken while a photo waits, which then goes up',
  async ({phone, control}) => {
    await takePhotoOffline(phone);
    await phone.endApp();
    phone.goOnline();
    await control.setPresentation(103, 12);
    await ring(phone, 'waiting');
    accept(phone);
    await phone.sees('Join call');
    await phone.sees('Files uploaded successfully');
    const pages = (await control.calls()).filter(
      ({method, path}) => method === 'POST' && path === '/api/pages',
    );
    assert.equal(pages.length, 1);
  },
);

phoneJourney(
  'the phone rings without the permission for notices',
  async ({phone, control}) => {
    phone.device.answersPermissions = 'denied';
    await phone.signIn('Ann Berger', 'Highroof Inspections');
    await control.setPresentation(103, 12);
    await ring(phone, 'refused');
  },
  ['ios'],
);

phoneJourney(
  'after a declined call an iPhone’s films sound like films',
  async ({phone, control}) => {
    await phone.signIn('Ann Berger', 'Highroof Inspections');
    await control.setPresentation(103, 12);
    await ring(phone, 'declined');
    decline(phone);
    await phone.press(/^Roof survey, Gable Street 4, /);
    await phone.press('Media');
    await phone.press(/^Film of the ridge, /);
    await until(async () => phone.device.sounding.size, Boolean);
    assert.equal(phone.device.soundMode, 'media');
  },
  ['ios'],
);

phoneJourney(
  'an iPhone’s user hangs up before he has seen the app',
  async ({phone, control}) => {
    await phone.signIn('Ann Berger', 'Highroof Inspections');
    await control.setPresentation(103, 12);
    await phone.endApp();
    phone.device.isLocked = true;
    await ring(phone, 'short');
    const [shown] = phone.device.calls.values();
    shown.answer();
    await until(
      async () => namesOf(phone),
      ([name]) => name === 'runs',
    );
    shown.hangUp();
    phone.unlock();
    phone.openApp();
    await phone.sees('Account menu');
    await pause(500);
    const opened = (await control.calls()).filter(({path}) => path.includes('getpartialcontent'));
    assert.deepEqual([opened, namesOf(phone)], [[], []]);
  },
  ['ios'],
);

phoneJourney(
  'over a locked phone stands nothing but the ring',
  async ({phone, control}) => {
    await phone.signIn('Ann Berger', 'Highroof Inspections');
    await control.setPresentation(103, 12);
    await phone.endApp();
    phone.device.isLocked = true;
    await ring(phone, 'declined');
    await phone.press('Decline');
    await phone.seesNo('Decline');
    await isQuiet(phone);

    await ring(phone, 'taken');
    // Another one rings above it, and is withdrawn.
    await control.setPresentation(102, 12);
    phone.receivePush(call('second', '102', solar));
    await phone.sees(solar);
    withdraw(phone, 'second');
    await phone.seesNo(solar);
    await phone.press('Accept');
    await pause(500);
    assert.equal(phone.control('Join call'), undefined);
    phone.unlock();
    await phone.sees('Join call');
    assert.deepEqual(namesOf(phone), ['runs']);
  },
  ['android'],
);

phoneJourney(
  'a ring over the locked phone doesn’t switch on the camera of the running call',
  async ({phone, control}) => {
    const inUse = () => [...phone.device.capturing.values()].sort().join();
    await phone.signIn('Ann Berger', 'Highroof Inspections');
    await phone.press(/^Chimney crack, Mill Lane 7, /);
    await phone.press('Start a call');
    await phone.press('Join call');
    await phone.sees('Turn camera off');
    phone.leaveApp();
    phone.device.isLocked = true;
    await until(
      async () => inUse(),
      use => use === 'audio',
    );
    await control.setPresentation(102, 12);
    phone.receivePush(call('second', '102', solar));
    await phone.sees('Decline');
    await pause(500);
    assert.equal(inUse(), 'audio');
  },
  ['android'],
);

phoneJourney(
  'no question lies over a ring on the locked phone',
  async ({phone, control}) => {
    await takePhotoOffline(phone);
    await control.setPresentation(103, 12);
    phone.leaveApp();
    phone.device.isLocked = true;
    phone.goOnline();
    await ring(phone, 'above-question');
    await pause(500);
    await phone.press('Decline');
    phone.unlock();
    phone.openApp();
    await phone.press('Sync');
    await phone.sees('Files uploaded successfully');
  },
  ['android'],
);
