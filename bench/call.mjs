/*
 * Measures two sides of a call: how long joining takes beside a bare connection, and what changes
 * among the participants cost the page. openPhones signs people in and openPreview takes a phone
 * to the "Join call" button. The bare call gets its token and exchanges its messages through the
 * same service as the client, so the ratio shows what the client adds. Functions that run in the
 * page can use nothing of this module but what is passed to them.
 */
import {buildClient} from '../scripts/build.mjs';
import {median} from './tools/measures.mjs';

const rounds = 9;
/**
 * The client's calls take place in this session and the bare ones in roof, so that the two kinds
 * never meet in one room.
 */
const chimney = {id: 103, name: /^Chimney crack, Mill Lane 7/};
const roof = {id: 101};
const tenant = 'highroof';

/**
 * The phones come back in the order of the people, which callers rely on when they take them
 * apart.
 */
const openPhones = async (openClient, people) => {
  const {signIn} = await import('../journeys/harness/signIn.ts');
  const client = await buildClient({appId: 'com.vorlan.react'});
  const phones = [];
  for (const person of people) {
    const phone = await openClient(client);
    await phone.context.grantPermissions(['camera', 'microphone']);
    await signIn(phone, person, 'Highroof Inspections');
    phones.push(phone);
  }
  return phones;
};

/**
 * Has to start where the session's entry can be pressed.
 */
const openPreview = async phone => {
  await phone.press(chimney.name);
  await phone.press('Start a call');
  await phone.control('Join call').waitFor();
  // Waits until the phone's own camera delivers a picture, so that starting the camera isn't part
  // of the measured joining.
  await phone.page.waitForFunction(() =>
    [...document.querySelectorAll('video')].some(({videoWidth}) => videoWidth > 0),
  );
};

/** Runs in the page: from the press until the picture of somebody else moves. */
const timeJoining = async name => {
  const nextFrame = () => new Promise(requestAnimationFrame);
  const start = performance.now();
  document.querySelector('[aria-label="Join call"]').click();
  // The other's video is found through the button beside it. One frame could be a still picture;
  // the second shows that it moves.
  const isMoving = () =>
    [...document.querySelectorAll(`[aria-label="Show ${name} large"]`)].some(({parentElement}) =>
      [...parentElement.querySelectorAll('video')].some(
        video => video.getVideoPlaybackQuality().totalVideoFrames > 1,
      ),
    );
  while (!isMoving()) {
    await nextFrame();
  }
  return performance.now() - start;
};

/** Runs in the page: as little as it takes to send a picture that is there to the one other who calls. */
const answerBareCall = async ({room, token, tenant}) => {
  const stream = await navigator.mediaDevices.getUserMedia({audio: true, video: true});
  const answer = await fetch(`/api/contents/getjitsitoken?roomName=${room}`, {
    headers: {Authorization: `Bearer ${token}`, 'X-Tenant-Subdomain': tenant},
  });
  const {access_token} = await answer.json();
  const socket = new WebSocket(`/conference-service?room=${room}&token=${access_token}`);
  const say = message => socket.send(JSON.stringify(message));
  // Made anew for each description that arrives, so one waiting page can answer round after round.
  // Candidates go to the latest line.
  let line;
  socket.onmessage = async ({data}) => {
    const {welcome, from, signal} = JSON.parse(data);
    if (welcome) {
      say({join: {}});
    } else if (signal?.description) {
      line = new RTCPeerConnection();
      line.onicecandidate = ({candidate}) => say({to: from, signal: {candidate}});
      // The order matters: only with the offer in place does setLocalDescription without an
      // argument create an answer, and the tracks must be added before it to be part of that
      // answer.
      await line.setRemoteDescription(signal.description);
      for (const track of stream.getTracks()) {
        line.addTrack(track, stream);
      }
      await line.setLocalDescription();
      say({to: from, signal: {description: line.localDescription}});
    } else if (signal?.candidate) {
      await line.addIceCandidate(signal.candidate);
    }
  };
  // The evaluation ends once the socket is open, but the socket and its listener live on in the
  // page and answer later calls.
  await new Promise(resolve => {
    socket.onopen = resolve;
  });
};

/** Runs in the page: calls the one who answers, until their picture moves. */
const timeBareCall = async ({room, token, tenant}) => {
  // The camera is opened before the clock starts, as it already runs in the client's preview.
  const stream = await navigator.mediaDevices.getUserMedia({audio: true, video: true});
  const video = document.createElement('video');
  // Browsers let a video without sound play without a press by the user.
  video.muted = true;
  document.body.append(video);
  const start = performance.now();
  const answer = await fetch(`/api/contents/getjitsitoken?roomName=${room}`, {
    headers: {Authorization: `Bearer ${token}`, 'X-Tenant-Subdomain': tenant},
  });
  const {access_token} = await answer.json();
  const socket = new WebSocket(`/conference-service?room=${room}&token=${access_token}`);
  const say = message => socket.send(JSON.stringify(message));
  const line = new RTCPeerConnection();
  line.ontrack = ({streams}) => {
    video.srcObject = streams[0];
    void video.play();
  };
  socket.onmessage = async ({data}) => {
    const {welcome, joined, signal} = JSON.parse(data);
    if (welcome) {
      say({join: {}});
    } else if (joined) {
      // Calls the first one named.
      const [{id}] = joined;
      line.onicecandidate = ({candidate}) => say({to: id, signal: {candidate}});
      for (const track of stream.getTracks()) {
        line.addTrack(track, stream);
      }
      // Creates the offer and starts the search for candidates, so the tracks and the candidate
      // listener have to be there by now.
      await line.setLocalDescription();
      say({to: id, signal: {description: line.localDescription}});
    } else if (signal?.description) {
      await line.setRemoteDescription(signal.description);
    } else if (signal?.candidate) {
      await line.addIceCandidate(signal.candidate);
    }
  };
  const nextFrame = () => new Promise(requestAnimationFrame);
  // The same mark as in timeJoining: a second frame.
  while (video.getVideoPlaybackQuality().totalVideoFrames < 2) {
    await nextFrame();
  }
  const time = performance.now() - start;
  // The time is taken already. The next round uses this page again, so the connection, the video
  // and the camera must not linger.
  line.close();
  socket.close(1000);
  video.remove();
  for (const track of stream.getTracks()) {
    track.stop();
  }
  return time;
};

/** From the press on "Join call" until the other one can be seen. */
export const measureJoining = async openClient => {
  const [ann, ben] = await openPhones(openClient, ['Ann Berger', 'Ben Okafor']);
  const {signIn} = await import('../service/testing/signIn.ts');
  const address = new URL(ann.page.url()).origin;
  const bareCall = async accountId => ({
    room: roof.id,
    tenant,
    token: (await signIn(address, accountId)).access_token,
  });
  await openPreview(ann);
  // Ann stays in this call throughout, and her page also answers the bare one, so in each round
  // the other side is ready and only Ben's joining is timed.
  await ann.press('Join call');
  await ann.control('Hang up').waitFor();
  await ann.page.evaluate(answerBareCall, await bareCall(11));

  const ratios = [];
  // Both ways are timed right after each other and divided within the round, so a machine that
  // slows down over the rounds hardly shifts the ratios.
  for (let round = 0; round < rounds; round += 1) {
    await openPreview(ben);
    const joining = await ben.page.evaluate(timeJoining, 'Ann Berger');
    await ben.press('Hang up');
    await ben.press('Yes');
    // Ben must have left the call and be back at the start before the bare call is timed and the
    // next round opens the preview.
    await ben.control('Account menu').waitFor();
    ratios.push(joining / (await ben.page.evaluate(timeBareCall, await bareCall(12))));
  }
  await Promise.all([ann.close(), ben.close()]);
  return [
    {
      name: '"Join call" until the other picture moves / a bare connection between the same browsers',
      ratio: median(ratios),
      aim: 1.5,
    },
  ];
};

/**
 * Goes into the page before the client: how long each message about the call keeps everything else
 * waiting, and how many parts of the screen React draws for it.
 */
const watchMessages = () => {
  const watched = {longest: 0, drawn: 0};
  window.watched = watched;
  const {port1, port2} = new MessageChannel();
  let begun = 0;
  port1.onmessage = () => {
    watched.longest = Math.max(watched.longest, performance.now() - begun);
  };
  // The browser's own setter is kept, and each listener that the client assigns is wrapped before
  // it is handed on. Sockets whose listener was assigned earlier would go unnoticed.
  const {set} = Object.getOwnPropertyDescriptor(WebSocket.prototype, 'onmessage');
  Object.defineProperty(WebSocket.prototype, 'onmessage', {
    set(listener) {
      set.call(this, event => {
        if (this.url.includes('conference-service')) {
          begun = performance.now();
          // Posted before the listener runs but handled only after it has returned, as both share
          // one thread. The difference to begun is thus the time nothing else could run.
          port2.postMessage(null);
        }
        listener.call(this, event);
      });
    },
  });

  // The bit React sets in a fiber's flags when the component's function really ran.
  const performedWork = 1;
  const count = (fiber, before) => {
    if (!fiber || fiber === before) {
      return;
    }
    // Counts plain function components and those wrapped in memo; elements such as a div have a
    // string as their type and are passed over.
    const isComponent = typeof fiber.type === 'function' || typeof fiber.type?.type === 'function';
    if (isComponent && fiber.flags & performedWork) {
      watched.drawn += 1;
    }
    // When React skips a subtree, the fiber keeps the very child of its alternate. Nothing below
    // was drawn, and flags left there by earlier commits would be counted wrongly.
    const isSame = fiber.child === fiber.alternate?.child;
    for (let child = isSame ? null : fiber.child; child; child = child.sibling) {
      count(child);
    }
  };
  // React looks for this hook while it loads and then reports each commit to it, so it has to
  // exist before the client's code runs.
  window.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
    supportsFiber: true,
    inject: () => 1,
    onCommitFiberUnmount: () => undefined,
    onCommitFiberRoot: (_, root) => count(root.current),
  };
};

const watchFor = 4000;
const periods = 5;

/** Each second all of them tell how well they are connected, and one switches the microphone. */
const watchCall = async (phone, control, participants) => {
  await control.setParticipants(chimney.id, participants, true);
  // Lets the arrival of the participants settle, so that only the later changes are counted.
  await phone.page.waitForTimeout(2000);
  const all = [];
  for (let period = 0; period < periods; period += 1) {
    // Resets the object in place: the listeners in the page hold on to this very object, and a new
    // one would stay at zero.
    await phone.page.evaluate(() => Object.assign(window.watched, {longest: 0, drawn: 0}));
    await phone.page.waitForTimeout(watchFor);
    all.push(await phone.page.evaluate(() => ({...window.watched})));
  }
  // Empties the call again, so that the next watch starts from the same state.
  await control.setParticipants(chimney.id, 0);
  return {
    // The machine's own hiccups fall into some of the periods, those of slow code into all.
    longest: Math.min(...all.map(({longest}) => longest)),
    drawn: median(all.map(({drawn}) => drawn)),
  };
};

/**
 * Watches the same call first with few and then with many participants, on one phone. Only the
 * drawn parts are compared between the two; the longest hold is set against the length of a frame.
 */
export const measureChanges = async openClient => {
  const {controlOf} = await import('../journeys/harness/control.ts');
  const [ann] = await openPhones(openClient, ['Ann Berger']);
  const control = controlOf(new URL(ann.page.url()).origin);
  // An init script takes effect at the next load, hence the reload before the call is opened.
  await ann.page.addInitScript(watchMessages);
  await ann.page.reload();
  await openPreview(ann);
  await ann.press('Join call');
  await ann.control('Hang up').waitFor();
  // Their list shows whose microphone is off.
  await ann.press('Participants');
  // Ann counts too: two others make three people, eight make nine.
  const few = await watchCall(ann, control, 2);
  const nine = await watchCall(ann, control, 8);
  await ann.close();
  return [
    {
      name: 'the longest that a change among nine people in a call holds the page / one frame',
      ratio: nine.longest / 16,
      aim: 1,
    },
    {
      name: 'parts of the screen drawn again while one of nine people changes / one of three',
      ratio: nine.drawn / few.drawn,
      aim: 1.2,
    },
  ];
};
