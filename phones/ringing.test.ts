import assert from 'node:assert/strict';
import {setTimeout as pause} from 'node:timers/promises';
import {until} from '../journeys/harness/until';
import {phoneJourney} from './harness/journey';
import type {Phone} from './harness/phone';

const chimney = 'Chimney crack, Mill Lane 7';
const solar = 'Solar panels, Ridge Road 12';

const call = (CallUUID: string, ContentId = '103', ContentName = chimney) => ({
  data: {Type: 'IncomingCall', CallUUID, ContentId, ContentName},
});

const namesOf = ({device}: Phone) => [
  ...device.notices.map(({body}) => body),
  ...[...device.calls.values()].map(({isRinging}) => (isRinging ? 'rings' : 'runs')),
];

const ring = async (phone: Phone, callId: string) => {
  phone.receivePush(call(callId));
  await until(
    async () => namesOf(phone),
    names => names.some(name => name === 'rings' || name === 'The call has been started'),
  );
};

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
  assert.deepEqual(namesOf(phone), ['runs']);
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
  phone.unlock();
  accept(phone);
  await phone.press('Join call');
  await phone.press('Turn microphone off');
  phone.onCallScreen('unmute');
  await phone.sees('Turn microphone off');

  await control.setPresentation(102, 12);
  phone.receivePush(call('second', '102', solar));
  await pause(1000);
  if (phone.system === 'ios') {
    assert.deepEqual(namesOf(phone), ['runs']);
    return;
  }
  phone.pressNotice(solar, 'Accept');
  await phone.press('Join call');
  await phone.sees('Hang up');
  assert.deepEqual(
    [...phone.device.calls.values()].map(({name}) => name),
    [solar],
  );
});

phoneJourney('a call that isn’t taken leaves what it should', async ({phone, control}) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await control.setPresentation(103, 12);

  await ring(phone, 'declined');
  decline(phone);
  await isQuiet(phone);

  await ring(phone, 'withdrawn');
  phone.receivePush({data: {Type: 'CancelIncomingCall', CallUUID: 'WITHDRAWN'}});
  await isQuiet(phone);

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
    await phone.press('Accept');
    await pause(500);
    assert.equal(phone.control('Join call'), undefined);
    phone.unlock();
    await phone.sees('Join call');
    assert.deepEqual(namesOf(phone), ['runs']);
  },
  ['android'],
);
