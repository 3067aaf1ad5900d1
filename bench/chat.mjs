import {buildClient} from '../scripts/build.mjs';
import {median} from './tools/measures.mjs';

const roof = {id: 101, name: /^Roof survey, Gable Street 4/};
const tries = 15;

const openChat = async (openClient, client, person) => {
  const {signIn} = await import('../journeys/harness/signIn.ts');
  const phone = await openClient(client);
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
