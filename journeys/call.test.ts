/*
 * Puts two phones in one call and checks that picture and sound really flow, that switches reach
 * the other side and who may command whom. openSession has to come first on each phone, as it
 * plants the script that hears and the forged commands depend on; then comes startCall on one and
 * joinCall on the other. Checks on media poll numbers taken from the page, such as frames played
 * or loudness, since a visible tile says nothing about what runs in it.
 */
import assert from 'node:assert/strict';
import {isShown} from './harness/isShown';
import {journey} from './harness/journey';
import type {Phone} from './harness/phone';
import {signIn} from './harness/signIn';
import {until} from './harness/until';

const chimney = 'Chimney crack, Mill Lane 7';
const CHIMNEY_ID = 103;
const ANN_ID = 11;

/** What the app plays aloud, and its connections, stand nowhere on the page: this keeps them in reach. */
const keepInReach = `
  const keep = (Kind, kept) =>
    new Proxy(Kind, {
      construct: (_, args) => {
        const one = new Kind(...args);
        kept.push(one);
        return one;
      },
    });
  globalThis.Audio = keep(Audio, (globalThis.sounds = []));
  globalThis.WebSocket = keep(WebSocket, (globalThis.sockets = []));
`;

const openSession = async (phone: Phone, person: string) => {
  // An init script runs before the page's own code, but only in documents loaded later. Hence the
  // reload, and hence both before the app can play a sound or open a socket for the call.
  await phone.page.addInitScript(keepInReach);
  await phone.page.reload();
  await signIn(phone, person, 'Highroof Inspections');
  await phone.press(new RegExp(`^${chimney}, `));
  await phone.press('Users');
};

const startCall = async (phone: Phone) => {
  await phone.press('Start a call');
  await phone.press('Join call');
  // Says that the call page is up, not that the connection is: the last journey finds Hang up
  // while the app still says Connecting...
  await phone.control('Hang up').waitFor();
};

/** The others are asked once somebody has started the call. */
const joinCall = async (phone: Phone) => {
  await phone.press('Yes');
  await phone.press('Join call');
  await phone.control('Hang up').waitFor();
};

/**
 * The tile is the direct parent of its Show button, so the pictures are found through the button's
 * name.
 */
const tileOf = (phone: Phone, name: string) => phone.control(`Show ${name} large`).locator('..');

const seesMoving = async (phone: Phone, name: string) => {
  const picture = tileOf(phone, name).locator('video').last();
  const count = () =>
    picture.evaluate(
      video => (video as HTMLVideoElement).getVideoPlaybackQuality().totalVideoFrames,
    );
  // More than five further frames have to be played: from 40 on, 46 is enough. The element is
  // looked up anew for each count, so one that replaces it starts lower and has to catch up.
  const before = await count();
  await until(count, frames => frames > before + 5);
};

/** The played microphones beep each second. */
const hears = async (phone: Phone) => {
  const listen = () =>
    phone.page.evaluate(async () => {
      const {sounds} = window as unknown as {sounds: HTMLAudioElement[]};
      const playing = sounds.filter(({srcObject, paused}) => srcObject && !paused);
      // With nothing playing yet the loudness is 0, and until asks again.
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
      // 1500 ms hold at least one beep when there is one each second. A look covers the latest
      // 2048 samples, about 43 ms at 48 kHz, so looks 20 ms apart overlap and miss nothing between
      // them.
      for (const end = Date.now() + 1500; Date.now() < end; ) {
        await new Promise(resolve => setTimeout(resolve, 20));
        analyser.getFloatTimeDomainData(samples);
        loudest = Math.max(loudest, ...samples);
      }
      // until may call this many times, and a browser can run out of audio contexts that stay
      // open.
      await context.close();
      return loudest;
    });
  await until(listen, loudest => loudest > 0.01);
};

/** By the row of buttons, past the height from which on it opens. */
const pullUpList = async ({page}: Phone) => {
  const {width, height} = page.viewportSize() ?? {width: 0, height: 0};
  // Starts 78 pixels above the bottom and ends at 300, a pull of 222 pixels in ten moves, so that
  // the page sees a drag and not a jump.
  await page.mouse.move(width / 2, height - 78);
  await page.mouse.down();
  await page.mouse.move(width / 2, height - 300, {steps: 10});
  await page.mouse.up();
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
  await pullUpList(ben);
  await ben.page.getByRole('img', {name: 'Microphone off'}).waitFor();
  await ben.takePicture('call-list');
  await ann.press('Turn microphone on');
  // Ben's own microphone is on too, so a first icon proves nothing; the second shows that Ann's is
  // on again.
  await ben.page.getByRole('img', {name: 'Microphone on'}).nth(1).waitFor();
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
  await ann.press('Show Ben Okafor large');
  await ann.press('Show everybody');

  await ben.press('Hang up');
  await ben.press('Yes');
  await ben.control('Account menu').waitFor();
  await ann.control('Show Ben Okafor large').waitFor({state: 'hidden'});
  // One guest's leaving doesn't end the call: his tile goes, and hers still has a picture. The
  // count doesn't wait, so it follows the wait for his tile.
  assert.equal((await videosOf(ann, 'Ann Berger')) > 0, true);
});

journey('the presenter helps with a phone on the roof', async ({openPhone, control}) => {
  const [ann, ben] = [await openPhone(), await openPhone()];
  await openSession(ann, 'Ann Berger');
  await openSession(ben, 'Ben Okafor');
  await startCall(ann);
  await joinCall(ben);
  // Brings in Ida Lund, who has no phone of her own in this journey.
  await control.setParticipants(CHIMNEY_ID, 1);
  await ann.press('Show Ida Lund large');
  await ann.press('Menu of Ida Lund');
  await ann.press('Zoom in');
  await ann.sees('120%');
  await ann.press('Turn flash on');
  await ann.control('Turn flash off').waitFor();
  await ann.press('Mute video');
  await ann.press('Unmute video');
  await ann.press('Mute audio');
  await ann.control('Unmute audio').waitFor();

  await ann.press('Start recording');
  await ann.sees('Recording is started');
  await ben.sees(/^Rec 00:/);
  await ann.takePicture('call-recording');

  // A photo by the camera of a real participant
  await ann.press('Show everybody');
  await ann.press('Show Ben Okafor large');
  await ann.press('Menu of Ben Okafor');
  // Which has no zoom
  await ann.page.getByRole('button', {name: 'Zoom in', disabled: true}).waitFor();
  await ann.press('Take snapshot');

  await ann.press('Back to the session');
  await ann.sees(/^Rec 00:/);
  await seesMoving(ann, 'Ben Okafor');
  await ann.takePicture('call-users');
  // A press there leads into the call.
  await ann.press('Show Ida Lund large');
  await ann.press('Back to the session');
  await ann.press('Media');
  await ann.control(/^Ben Okafor, /).waitFor();

  // Only the presenter is obeyed, whatever a command says of itself.
  const forge = (name: string, attributes: object) =>
    ben.page.evaluate(
      command => {
        // Runs in Ben's page, on a socket that the app itself has opened. Nothing of the test is
        // in scope here but the command, which is handed over as an argument.
        const {sockets} = window as unknown as {sockets: WebSocket[]};
        const room = sockets.find(({url}) => url.includes('conference-service'));
        room?.send(JSON.stringify({command}));
      },
      {name, value: String(ANN_ID), attributes},
    );
  await ann.press('Back to the call');
  await forge('SET_REMOTE_USER_AUDIO_STATE', {audioState: 'false', sourceUserId: String(ANN_ID)});
  await forge('conference.setRemoteUserVideoState', {videoState: 'false'});
  // Comes after the forged commands: once Ann's list shows it, they have had their time as well.
  // The names of the other two buttons then say that her microphone and camera are still on.
  await ben.press('Turn microphone off');
  await ann.press('Participants');
  await ann.control('Turn the microphone of Ben Okafor on').waitFor();
  await ann.control('Turn the microphone of Ann Berger off').waitFor();
  await ann.control('Turn the camera of Ann Berger off').waitFor();
});

journey('a call outlasts a lost network and a refused camera, not its presenter', async world => {
  const [ann, ben] = [await world.openPhone(), await world.openPhone()];
  await openSession(ann, 'Ann Berger');

  // Until a call comes up its user can already be silent, and leave.
  await world.control.answerNext({path: '/api/contents/getjitsitoken', status: 0, delay: 5_000});
  await startCall(ann);
  await ann.sees('Connecting...');
  await ann.press('Turn microphone off');
  await ann.control('Turn microphone on').waitFor();
  await ann.press('Hang up');
  await ann.press('Yes');
  await ann.press(new RegExp(`^${chimney}, `));

  await openSession(ben, 'Ben Okafor');
  // Grants this alone.
  await ben.context.grantPermissions(['microphone']);
  await startCall(ann);
  await joinCall(ben);
  await ben.takePicture('call-without-camera');
  assert.equal(await videosOf(ann, 'Ben Okafor'), 0);
  await hears(ann);

  assert.equal(await ben.control('Turn camera on').isDisabled(), true);

  await world.control.goOffline();
  await ann.press('Back to the session');
  await isShown(ann, 'Offline');
  // Switched while the network is gone, so Ann has to learn of it after the return. Her camera,
  // switched later, tests the other direction.
  await ben.press('Turn microphone off');
  await world.control.goOnline();
  await ann.sees('Reconnected');
  await ann.press('Back to the call');
  // Each hears from the other again, whichever way it goes.
  await ann.press('Participants');
  await ann.control('Turn the microphone of Ben Okafor on').waitFor();
  await ann.press('Turn camera off');
  await until(
    () => videosOf(ben, 'Ann Berger'),
    count => count === 0,
  );

  await ann.press('Hang up');
  await ann.press('Yes');
  // Ben presses nothing here. Ann started the call, and her hanging up ends it for him too, unlike
  // Ben's leaving in the first journey.
  await ben.control('Account menu').waitFor();
});
