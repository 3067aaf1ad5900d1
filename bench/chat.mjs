import {buildClient} from '../scripts/build.mjs';
import {compareScrolls, median} from './tools/measures.mjs';

const roof = {id: 101, name: /^Roof survey, Gable Street 4/};
const tries = 15;

const openChat = async (openClient, client, person, messages) => {
  const {signIn} = await import('../journeys/harness/signIn.ts');
  const phone = await openClient(client);
  if (messages) {
    await phone.page.request.post('/control/world', {data: {messages}});
  }
  await signIn(phone, person, 'Highroof Inspections');
  await phone.press(roof.name);
  await phone.press(/^Chat/);
  await phone.field('Type your message here...').waitFor();
  return phone;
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
  const ann = await openChat(openClient, client, 'Ann Berger');
  const ben = await openChat(openClient, client, 'Ben Okafor');
  const times = {message: [], event: []};
  for (let index = 0; index < tries; index += 1) {
    const message = `Message ${index}.`;
    await ann.fill('Type your message here...', message);
    const isRead = ben.page.evaluate(timeText, message);
    const isSent = ann.page.evaluate(timePress);
    await ann.press('Send');
    times.message.push((await isRead) - (await isSent));

    const text = `Event ${index}.`;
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

/** Runs in the page: scrolls back until the first message is on the phone. */
const loadAll = async () => {
  const list = () => {
    let part = document.querySelector('[aria-label="Ann Berger"]');
    while (part && getComputedStyle(part).overflowY !== 'auto') {
      part = part.parentElement;
    }
    return part;
  };
  while (!document.body.textContent.includes('I am on the roof now. (1)')) {
    const found = list();
    if (found) {
      found.scrollTop = 0;
    }
    await new Promise(requestAnimationFrame);
  }
};

const timeOpening = async phone => {
  await phone.press(/^Ben Okafor/);
  await phone.page.waitForTimeout(500);
  const isPressed = phone.page.evaluate(timePress);
  const newest = phone.page.evaluate(timeText, 'This is the newest.');
  await phone.press(/^Everyone/);
  return (await newest) - (await isPressed);
};

/** A room in which everything was said beside one that has just begun. */
export const measureRoom = async openClient => {
  const client = await buildClient({appId: 'com.vorlan.react'});
  const open = async messages => {
    const phone = await openChat(openClient, client, 'Ann Berger', messages);
    await phone.page.evaluate(loadAll);
    return phone;
  };
  const phones = {many: await open(5000), few: await open(50)};
  const times = {many: [], few: []};
  for (let index = 0; index < tries; index += 1) {
    for (const [room, phone] of Object.entries(phones)) {
      times[room].push(await timeOpening(phone));
    }
  }
  return [
    {
      name: 'opening a room: 5,000 messages / 50',
      ratio: median(times.many) / median(times.few),
      aim: 1.5,
    },
    {
      name: 'longest frame of a scroll: 5,000 messages / 50',
      ratio: await compareScrolls(phones, 'Ann Berger', 300),
      aim: 1.5,
    },
  ];
};
