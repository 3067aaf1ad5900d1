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
  await ann.takePicture('call-two');
});
