import assert from 'node:assert/strict';
import type {Control} from './harness/control';
import {journey} from './harness/journey';
import type {Phone} from './harness/phone';
import {signIn} from './harness/signIn';
import {until} from './harness/until';

const tower = 'Church tower, as a guest';
const chimney = 'Chimney crack, Mill Lane 7';
const solar = 'Solar panels, Ridge Road 12';

/** What the phone did with its calls, such as "a1 ringing", in the order of time. */
const callsOf = async (control: Control) =>
  (await control.notes())
    .filter(({kind}) => kind === 'call')
    .map(({detail}) => detail as {callId: string; state: string})
    .map(({callId, state}) => `${callId} ${state}`);

const hasDone = (control: Control, ...wanted: string[]) =>
  until(
    () => callsOf(control),
    done => wanted.every(one => done.includes(one)),
  );

/** The service rings whoever follows the topic. */
const pushTo = (control: Control, topic: string) => {
  const push = (data: Record<string, string>, how: 'foreground' | 'answered' = 'foreground') =>
    control.push({topic, message: {messageId: crypto.randomUUID(), data}, how});
  const call = (CallUUID: string, ContentId: string, ContentName: string) => ({
    Type: 'IncomingCall',
    CallUUID,
    ContentId,
    ContentName,
  });
  return {push, call};
};

const follows = (control: Control, topic: string) =>
  until(
    async () => (await control.devices()).flatMap(({topics}) => topics),
    topics => topics.includes(topic),
  );

const isRung = (phone: Phone) => phone.control('Accept').waitFor();
const isSilent = (phone: Phone) => phone.control('Accept').waitFor({state: 'hidden'});

journey('a call reaches a colleague who is elsewhere', async ({openPhone, control}) => {
  const [ann, gus] = [await openPhone(), await openPhone()];
  await signIn(ann, 'Ann Berger', 'Highroof Inspections');
  await signIn(gus, 'Gus Lindqvist', 'Highroof Inspections');
  await follows(control, '15');
  await gus.press(new RegExp(`^${tower}, `));
  await gus.control('Media').waitFor();

  await ann.press(new RegExp(`^${chimney}, `));
  await ann.press('Start a call');
  await ann.press('Join call');
  await gus.sees(chimney);
  await gus.takePicture('ringing');
  await gus.press('Accept');
  // The open session closes first, and the one of the call shows.
  await gus.press('Join call');
  await ann.sees('Gus Lindqvist has joined the call.');

  // In a call an Android phone rings too, but not for the same one.
  const {push, call} = pushTo(control, '15');
  await push(call('late', '103', chimney));
  await control.setPresentation(102, 11);
  await push(call('second', '102', solar));
  await gus.sees(solar);
  await gus.press('Decline');
  await isSilent(gus);
  assert.ok(!(await callsOf(control)).includes('late ringing'));

  await control.onCallScreen('mute');
  await gus.control('Turn microphone on').waitFor();
  await control.onCallScreen('end');
  await gus.control('Account menu').waitFor();
});

journey(
  'a ring ends with its call, its answer, its time and its sign-in',
  async ({openPhone, control}) => {
    const phone = await openPhone();
    await phone.page.clock.install();
    await signIn(phone, 'Ann Berger', 'Highroof Inspections');
    await follows(control, '11');
    const {push, call} = pushTo(control, '11');
    await control.setPresentation(103, 12);

    await push(call('WITHDRAWN', '103', chimney));
    await isRung(phone);
    await push({Type: 'CancelIncomingCall', CallUUID: 'Withdrawn'});
    await isSilent(phone);

    // The call is over before the phone can ring.
    await push(call('late', '102', solar));

    await push(call('answered', '103', chimney));
    await phone.press('Accept');
    await phone.control('Join call').waitFor();
    await control.onCallScreen('end');
    await phone.control('Account menu').waitFor();

    await push(call('offline', '103', chimney));
    await isRung(phone);
    await control.goOffline();
    await phone.sees('Disconnected');
    await phone.press('Accept');
    await phone.press('OK');
    await hasDone(control, 'offline ended');
    await control.goOnline();
    await follows(control, '11');

    await push(call('missed', '103', chimney));
    await isRung(phone);
    await phone.page.clock.fastForward(50_000);
    await isSilent(phone);
    assert.deepEqual(
      (await control.noted('notice')).map(notice => (notice as {id: string}).id),
      ['missed-missed'],
    );

    await push(call('left', '103', chimney));
    await isRung(phone);
    await control.sendEvent({name: 'onAccountDeleted', args: [], userId: 11});
    await isSilent(phone);
    assert.ok(!(await callsOf(control)).some(done => done.startsWith('late')));
  },
);
