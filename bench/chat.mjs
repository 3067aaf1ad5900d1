import {buildClient} from '../scripts/build.mjs';
import {median} from './tools/measures.mjs';

const roof = {id: 101, name: /^Roof survey, Gable Street 4/};
const tries = 25;
/** Both screens rest before each try: the second of two messages in a row finds everything awake. */
const rest = 300;
const first = 'I am on the roof now. (1)';
const newest = 'This is the newest.';

const openChat = async (phone, person) => {
  const {signIn} = await import('../journeys/harness/signIn.ts');
  await signIn(phone, person, 'Highroof Inspections');
  await phone.press(roof.name);
  await phone.press(/^Chat/);
  await phone.field('Type your message here...').waitFor();
};

/** Runs in the page: gives the moment at which a text has been painted. */
const timeText = text =>
  new Promise(resolve => {
    const look = () => {
      if (document.body.textContent.includes(text)) {
        const {port1, port2} = new MessageChannel();
        port1.onmessage = () => resolve(performance.timeOrigin + performance.now());
        port2.postMessage(null);
      } else {
        requestAnimationFrame(look);
      }
    };
    requestAnimationFrame(look);
  });

/** Runs in the page: the same way to the service and back over the hub, without a chat. */
const sendEvent = async ({text, contentId}) => {
  const message = {
    Id: Date.now(),
    Message: text,
    CreatedOn: new Date().toISOString(),
    UserId: 11,
    TopicType: 1,
    TopicId: contentId,
  };
  const sentAt = performance.timeOrigin + performance.now();
  await fetch('/control/event', {
    method: 'POST',
    headers: {'Content-Type': 'application/json'},
    body: JSON.stringify({name: 'onChatMessage', args: [message], contentId}),
  });
  return sentAt;
};

/** Runs in the page: the moment of the next press. */
const timePress = () =>
  new Promise(resolve =>
    window.addEventListener('click', ({timeStamp}) => resolve(performance.timeOrigin + timeStamp), {
      capture: true,
      once: true,
    }),
  );

/** From the press on "Send" until the other one can read it. */
export const measureMessage = async openClient => {
  const client = await buildClient({appId: 'com.vorlan.react'});
  const [ann, ben] = [await openClient(client), await openClient(client)];
  await openChat(ann, 'Ann Berger');
  await openChat(ben, 'Ben Okafor');
  const times = {message: [], event: []};
  for (let index = 0; index < tries; index += 1) {
    const message = `Message ${index}.`;
    await ann.fill('Type your message here...', message);
    await ann.page.waitForTimeout(rest);
    const isRead = ben.page.evaluate(timeText, message);
    const isSent = ann.page.evaluate(timePress);
    // As long as a finger: the release of a shorter press waits until the pressed button is drawn.
    await ann.control('Send').click({delay: 100});
    times.message.push((await isRead) - (await isSent));

    const text = `Event ${index}.`;
    await ann.page.waitForTimeout(rest);
    const isShown = ben.page.evaluate(timeText, text);
    const sentAt = await ann.page.evaluate(sendEvent, {text, contentId: roof.id});
    times.event.push((await isShown) - sentAt);
  }
  await ann.close();
  await ben.close();
  return [
    {
      name: 'a sent message until another browser shows it / an event of the hub alone',
      ratio: median(times.message) / median(times.event),
      aim: 2,
    },
  ];
};

/**
 * Runs in the page: goes into a room, up some screens and down again. Tells how long it took until the
 * newest message was there, and the longest frame after that.
 */
const timeRoom = async ({room, newest, frames, speed}) => {
  const nextFrame = () => new Promise(requestAnimationFrame);
  const start = performance.now();
  document.querySelector(`[role=tab][aria-label^="${room}"]`).click();
  let message;
  let last;
  while (!message) {
    last = await nextFrame();
    message = document.evaluate(`//*[text()="${newest}"]`, document).iterateNext();
  }
  const opening = performance.now() - start;
  let list = message;
  while (getComputedStyle(list).overflowY !== 'auto') {
    list = list.parentElement;
  }
  let longestFrame = 0;
  for (let frame = 0; frame < frames; frame += 1) {
    list.scrollTop += frame < frames / 2 ? -speed : speed;
    const now = await nextFrame();
    longestFrame = Math.max(longestFrame, now - last);
    last = now;
  }
  return {opening, longestFrame};
};

/** A room that was read up to its beginning, and in which much or little was said. */
const openRoom = async (openClient, client, messages) => {
  const phone = await openClient(client);
  await phone.page.request.post('/control/world', {data: {messages}});
  await openChat(phone, 'Ann Berger');
  await phone.sees(newest);
  const box = await phone.text(newest).boundingBox();
  await phone.page.mouse.move(box.x, box.y);
  while (!(await phone.page.getByText(first).isVisible())) {
    await phone.page.mouse.wheel(0, -3000);
    await phone.page.waitForTimeout(30);
  }
  return phone;
};

export const measureRoom = async openClient => {
  const client = await buildClient({appId: 'com.vorlan.react'});
  const phones = {
    many: await openRoom(openClient, client, 5000),
    few: await openRoom(openClient, client, 50),
  };
  const openings = {many: [], few: []};
  const frames = {many: [], few: []};
  for (let index = 0; index < tries; index += 1) {
    for (const [length, phone] of Object.entries(phones)) {
      await phone.page.bringToFront();
      await phone.press(/^Ben Okafor/);
      await phone.text(newest).waitFor({state: 'detached'});
      const way = {room: 'Everyone', newest, frames: 20, speed: 300};
      const {opening, longestFrame} = await phone.page.evaluate(timeRoom, way);
      openings[length].push(opening);
      frames[length].push(longestFrame);
    }
  }
  return [
    {
      name: 'opening a room of 5,000 messages / of 50',
      ratio: median(openings.many) / median(openings.few),
      aim: 1.5,
    },
    {
      name: 'longest frame of a scroll through it: 5,000 messages / 50',
      ratio: median(frames.many) / median(frames.few),
      aim: 1.5,
    },
  ];
};
