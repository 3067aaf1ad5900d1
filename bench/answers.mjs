/*
 * Compares how fast a form reacts on a phone with much data and on one with little. openForm
 * prepares a phone up to the first question; each measure then acts on both phones in turn and
 * divides the medians, so a slow machine weighs on both sides alike. The functions that run in the
 * page are sent there as text and see only their argument and the browser's globals.
 */
import {buildClient} from '../scripts/build.mjs';
import {median} from './tools/measures.mjs';

const presses = 15;

const openForm = async (openClient, world, name) => {
  const {signIn} = await import('../journeys/harness/signIn.ts');
  const phone = await openClient(await buildClient({appId: 'com.vorlan.react'}));
  await phone.page.request.post('/control/world', {data: world});
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');
  await phone.press(/^Roof survey, Gable Street 4/);
  await phone.press('Checklists');
  await phone.control(name).first().click();
  await phone
    .control(/^Question 1/)
    .or(phone.field('Question 1'))
    .first()
    .waitFor();
  return phone;
};

/** Runs in the page: how long after the press a question shows its new state, in the list again. */
const timeSubmit = async label => {
  const find = (role, isRight) =>
    [...document.querySelectorAll(`[role=${role}]`)].find(
      element => isRight(element) && element.checkVisibility(),
    );
  // An animation frame callback runs before its frame is painted. The message posted from it is
  // handled as a task of its own afterwards, so the time includes the painting.
  const isPainted = () =>
    new Promise(resolve => {
      requestAnimationFrame(() => {
        const {port1, port2} = new MessageChannel();
        port1.onmessage = () => resolve(performance.now());
        port2.postMessage(null);
      });
    });
  const start = performance.now();
  find('button', ({textContent}) => textContent === 'Submit').click();
  let paintedAt;
  do {
    paintedAt = await isPainted();
  } while (!find('button', ({ariaLabel}) => ariaLabel?.startsWith(`${label}, `)));
  return paintedAt - start;
};

/** Answering with a phone full of answers beside an empty one. */
export const measureSubmit = async openClient => {
  const phones = {
    many: await openForm(
      openClient,
      {answered: {forms: 40, answers: 10_000}},
      /^Measured form, No action$/,
    ),
    few: await openForm(openClient, {answered: {forms: 1, answers: 10}}, /^Measured form/),
  };
  const times = {many: [], few: []};
  // Press 0 answers Question 1 with "No" and press 9 answers it again with "Yes": as nine is odd,
  // a repeated question gets the other answer.
  for (let press = 0; press < presses; press += 1) {
    // Answered again and again: its state is "Not Saved" first each time.
    const label = `Question ${(press % 9) + 1}`;
    for (const [load, phone] of Object.entries(phones)) {
      // Browsers slow down or stop animation frames in pages behind others, and the timing relies
      // on them.
      await phone.page.bringToFront();
      // The end of the pattern keeps "Question 1" from matching "Question 10" as well.
      await phone.control(new RegExp(`^${label}(,|$)`)).click();
      await phone.press(press % 2 ? 'Yes' : 'No');
      times[load].push(await phone.page.evaluate(timeSubmit, label));
    }
  }
  return [
    {
      name: 'an answer until its question shows it: 10,000 answers in 40 forms / 10 in one',
      ratio: median(times.many) / median(times.few),
      aim: 1.5,
    },
  ];
};

/** Runs in the page: how long each key press keeps the screen from showing its letter. */
const watchKeys = () => {
  window.addEventListener(
    'keydown',
    ({timeStamp}) => {
      // Cleared at each key, so that the wait in measureTyping can't take the time of the letter
      // before.
      window.timeOfKey = undefined;
      requestAnimationFrame(() => {
        const {port1, port2} = new MessageChannel();
        port1.onmessage = () => {
          // The event's timeStamp counts on the same clock as performance.now(), so time the key
          // spent waiting for a busy thread is included.
          window.timeOfKey = performance.now() - timeStamp;
        };
        port2.postMessage(null);
      });
    },
    {capture: true},
  );
};

/** A letter typed on a screen of many questions beside one of few. */
export const measureTyping = async openClient => {
  const phones = {
    many: await openForm(openClient, {questions: 200}, /^Long form/),
    few: await openForm(openClient, {questions: 10}, /^Long form/),
  };
  const times = {many: [], few: []};
  for (const {page, field} of Object.values(phones)) {
    await field('Question 5').click();
    await page.evaluate(watchKeys);
  }
  for (let press = 0; press < presses * 3; press += 1) {
    for (const [load, {page}] of Object.entries(phones)) {
      await page.bringToFront();
      await page.keyboard.press('a');
      const time = await page.waitForFunction(() => window.timeOfKey);
      times[load].push(await time.jsonValue());
    }
  }
  return [
    {
      name: 'a letter typed among 200 questions / 10',
      ratio: median(times.many) / median(times.few),
      aim: 1.5,
    },
  ];
};
