import assert from 'node:assert/strict';
import {setTimeout as pause} from 'node:timers/promises';
import {until} from '../journeys/harness/until';
import {phoneJourney} from './harness/journey';

const chimney = /^Chimney crack, Mill Lane 7, /;

phoneJourney('a call is started, joined and left', async ({phone, control}) => {
  const {capturing} = phone.device;
  const inUse = () => [...capturing.values()].sort().join();
  // Android asks for it to let the app ring; a call has its sound without it.
  phone.device.permissions['android.permission.READ_PHONE_NUMBERS'] = 'blocked';

  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.press(chimney);
  await phone.press('Start a call');
  await phone.press('Join call');
  await phone.press('Turn camera off');
  await phone.sees('Turn camera on');
  assert.equal(inUse(), 'audio');
  await phone.press('Turn camera on');
  await phone.sees('Turn camera off');
  assert.equal(inUse(), 'audio,video');

  // Who looks at another app isn't seen meanwhile.
  phone.leaveApp();
  await until(
    async () => inUse(),
    use => use === 'audio',
  );
  assert.equal(phone.device.tasks.size, phone.system === 'android' ? 1 : 0);
  phone.openApp();
  await until(
    async () => inUse(),
    use => use === 'audio,video',
  );

  if (phone.system === 'android') {
    // The first phone call is answered on a headset, the second one on the phone's own screen.
    const [call] = phone.device.calls.values();
    call.hold();
    await phone.press('Not now');
    call.hold();
    phone.leaveApp();
    phone.openApp();
    assert.equal(call.state, 'held');
    await phone.press('Continue');
    await until(
      async () => call.state,
      state => state === 'runs',
    );
  }

  // That somebody has come is heard, and the call all the same.
  await control.setParticipants(103, 2);
  await until(async () => phone.device.sounding.size, Boolean);
  assert.equal(phone.device.soundMode, 'call');
  await phone.press('Show Omar Haddad large');
  if (phone.system === 'android') {
    phone.device.plugUsbHeadset();
    await phone.press('Audio output');
    await phone.press('Headset');
  }
  await phone.press('Hang up');
  await phone.press('Yes');
  await phone.press(chimney);
  assert.equal(inUse(), '');
  await until(
    async () => phone.device.tasks.size,
    count => count === 0,
  );
});

phoneJourney(
  'a call that Android holds stays on hold when the hub comes back',
  async ({phone, control}) => {
    await phone.signIn('Ann Berger', 'Highroof Inspections');
    await phone.press(chimney);
    await phone.press('Start a call');
    await phone.press('Join call');
    await phone.sees('Turn camera off');
    const [call] = phone.device.calls.values();
    await until(
      async () => call.state,
      state => state === 'runs',
    );
    call.hold();
    await control.stopHub();
    await control.startHub();
    await until(
      control.calls,
      calls => calls.filter(({path}) => path === 'JoinMedia').length === 2,
    );
    await pause(100);
    assert.equal(call.state, 'held');
  },
  ['android'],
);

phoneJourney(
  'whoever is led into a call right after the first sign-in answers one question after the other',
  async ({phone, control}) => {
    const isRead = Promise.withResolvers<void>();
    phone.device.permissions.notifications = 'granted';
    phone.device.readQuestion = () => isRead.promise;
    await phone.signIn('Gus Lindqvist', 'Highroof Inspections');
    await control.setPresentation(103, 11);
    phone.openLink(
      'https://highroof.quillora.example/whiteboard/plugin?sessionId=103&subdomain=highroof',
    );
    await until(control.calls, calls =>
      calls.some(({path}) => path.includes('/confirmpresenterstate/')),
    );
    await pause(200);
    isRead.resolve();
    await phone.sees(/^This room is in presentation mode/);
  },
);

phoneJourney(
  'Android 13 tells of a call for as long as it runs',
  async ({phone}) => {
    const {device} = phone;
    const isTold = (wanted: boolean) =>
      until(
        async () => device.notices.some(({title}) => title === 'In a call'),
        isSo => isSo === wanted,
      );
    device.version = 33;
    await phone.restart();
    await phone.signIn('Ann Berger', 'Highroof Inspections');
    await phone.press(chimney);
    await phone.press('Start a call');
    await phone.press('Join call');
    await isTold(true);
    await phone.press('Hang up');
    await phone.press('Yes');
    await isTold(false);
  },
  ['android'],
);

phoneJourney('a voice message heard in a call leaves the call its sound', async ({phone}) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.press(chimney);
  await phone.press(/^Chat/);
  await phone.press('Voice message');
  await phone.press('Record');
  await phone.sees(/^00:01/);
  await phone.press('Stop');
  await phone.press('Send voice message');
  await phone.press('Start a call');
  await phone.press('Join call');
  await phone.sees('Turn camera off');
  await phone.press(/^Chat/);
  await phone.press('Play');
  await until(async () => phone.device.sounding.size, Boolean);
  await phone.press(/^Users/);
  await phone.seesNo('Pause');
  assert.equal(phone.device.soundMode, 'call');
});

phoneJourney(
  'an iPhone’s call screen shows who has joined without a microphone',
  async ({phone}) => {
    await phone.signIn('Ann Berger', 'Highroof Inspections');
    await phone.press(chimney);
    await phone.press('Start a call');
    await phone.press('Turn microphone off');
    await phone.press('Join call');
    await until(
      async () => [...phone.device.calls.values()].map(({isMuted}) => isMuted),
      ([isMuted]) => isMuted,
    );
    phone.onCallScreen('unmute');
    await phone.sees('Turn microphone off');
    await phone.press('Audio output');
    await phone.press('iPhone');
    phone.device.soundWays = [];

    // It stays on after a dead spot, and the others are heard at the ear.
    phone.goOffline();
    await phone.sees('Disconnected');
    phone.goOnline();
    await phone.seesNo('Disconnected');
    await pause(1000);
    await phone.sees('Turn microphone off');
    assert.ok(!phone.device.soundWays.includes('loudspeaker'));
  },
  ['ios'],
);

phoneJourney(
  'whoever swipes the app away leaves the call',
  async ({phone, control}) => {
    const {device} = phone;
    const countCalls = async (wanted: string) =>
      (await control.calls()).filter(({path}) => path === wanted).length;
    const isPresented = async () =>
      (await countCalls('SetPresenter')) > (await countCalls('/api/contents/leavecontent'));

    await phone.signIn('Ann Berger', 'Highroof Inspections');
    for (const isBackAtOnce of [false, true]) {
      await phone.press(chimney);
      await phone.press('Start a call');
      await phone.press('Join call');
      await until(isPresented, Boolean);
      await phone.closeApp();
      if (!isBackAtOnce) {
        await until(isPresented, isSo => !isSo);
        const {calls, capturing, soundMode} = device;
        assert.deepEqual([calls.size, capturing.size, soundMode], [0, 0, 'media']);
      }
      phone.openApp();
      await phone.sees('Account menu');
      assert.equal(await isPresented(), false);
    }
  },
  ['android'],
);
