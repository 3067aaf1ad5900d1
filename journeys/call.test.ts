import assert from 'node:assert/strict';
import {journey} from './harness/journey';
import type {Phone} from './harness/phone';
import {signIn} from './harness/signIn';
import {until} from './harness/until';

const chimney = 'Chimney crack, Mill Lane 7';

/** What the app plays aloud stands nowhere on the page: this keeps it in reach. */
const keepSounds = `
  const sounds = (globalThis.sounds = []);
  globalThis.Audio = new Proxy(Audio, {
    construct: (Sound, args) => {
      const sound = new Sound(...args);
      sounds.push(sound);
      return sound;
    },
  });
`;

const openSession = async (phone: Phone, person: string) => {
  await phone.page.addInitScript(keepSounds);
  await phone.page.reload();
  await signIn(phone, person, 'Highroof Inspections');
  await phone.press(new RegExp(`^${chimney}, `));
  await phone.press('Users');
};

const startCall = async (phone: Phone) => {
  await phone.press('Start a call');
  await phone.press('Join call');
  await phone.control('Hang up').waitFor();
};

/** The others are asked once somebody has started the call. */
const joinCall = async (phone: Phone) => {
  await phone.press('Yes');
  await phone.press('Join call');
  await phone.control('Hang up').waitFor();
};

const tileOf = (phone: Phone, name: string) => phone.control(`Show ${name} large`).locator('..');

const seesMoving = async (phone: Phone, name: string) => {
  const picture = tileOf(phone, name).locator('video').last();
  const count = () =>
    picture.evaluate(
      video => (video as HTMLVideoElement).getVideoPlaybackQuality().totalVideoFrames,
    );
  const before = await count();
  await until(count, frames => frames > before + 5);
};

/** The played microphones beep each second. */
const hears = async (phone: Phone) => {
  const listen = () =>
    phone.page.evaluate(async () => {
      const {sounds} = window as unknown as {sounds: HTMLAudioElement[]};
      const playing = sounds.filter(({srcObject, paused}) => srcObject && !paused);
      if (playing.length === 0) {
        return 0;
      }
      const context = new AudioContext();
      const analyser = context.createAnalyser();
      for (const {srcObject} of playing) {
        context.createMediaStreamSource(srcObject as MediaStream).connect(analyser);
      }
      let loudest = 0;
      const samples = new Float32Array(analyser.fftSize);
      for (const end = Date.now() + 1500; Date.now() < end; ) {
        await new Promise(resolve => setTimeout(resolve, 20));
        analyser.getFloatTimeDomainData(samples);
        loudest = Math.max(loudest, ...samples);
      }
      await context.close();
      return loudest;
    });
  await until(listen, loudest => loudest > 0.01);
};

/** Of their picture on the stage; nothing where the camera is off. */
const videosOf = (phone: Phone, name: string) => tileOf(phone, name).locator('video').count();

journey('two people see and hear each other, until one hangs up', async ({openPhone}) => {
  const [ann, ben] = [await openPhone(), await openPhone()];
  await openSession(ann, 'Ann Berger');
  await openSession(ben, 'Ben Okafor');
  await startCall(ann);
  await joinCall(ben);
  await ann.sees('Ben Okafor has joined the call.');
  for (const [phone, other] of [
    [ann, 'Ben Okafor'],
    [ben, 'Ann Berger'],
  ] as const) {
    await seesMoving(phone, other);
    await hears(phone);
  }

  // What one switches off is off for the other, who only looks at the list.
  await ann.press('Turn camera off');
  await until(
    () => videosOf(ben, 'Ann Berger'),
    count => count === 0,
  );
  await ann.press('Turn microphone off');
  await ben.press('Participants');
  await ben.page.getByRole('img', {name: 'Microphone off'}).waitFor();
  await ben.takePicture('call-list');
  await ann.press('Turn microphone on');
  await ben.page.getByRole('img', {name: 'Microphone off'}).waitFor({state: 'detached'});
  await ann.press('Turn camera on');
  await seesMoving(ben, 'Ann Berger');
  await ann.press('Switch camera');
  await seesMoving(ben, 'Ann Berger');

  // One of them large, and the whole window for the picture.
  await ann.press('Show Ben Okafor large');
  await ann.press('Full screen');
  await ann.control('Hang up').waitFor({state: 'hidden'});
  await ann.press('Leave full screen');
  await ann.control('Hang up').waitFor();

  // The call goes on beside the session.
  await ann.press('Back to the session');
  await ann.press('Back to the call');
  await ann.press('Show everybody');

  await ben.press('Hang up');
  await ben.press('Yes');
  await ben.control('Account menu').waitFor();
  await ann.control('Show Ben Okafor large').waitFor({state: 'hidden'});
  assert.equal((await videosOf(ann, 'Ann Berger')) > 0, true);
});
