import {buildClient} from '../scripts/build.mjs';
import {median} from './tools/measures.mjs';

const months = 15;
const calendars = 20;

/** Runs in the page: goes on by a month, and back when all of it is there. */
const timeMonth = async ({calendars, month}) => {
  const nextFrame = () => new Promise(requestAnimationFrame);
  const press = name => document.querySelector(`[aria-label="${name}"]`).click();
  const isLoading = () => document.querySelector('[role=progressbar]') !== null;
  const days = `[role=radio][aria-label*=" ${month} "][aria-label$="has events"]`;
  performance.clearResourceTimings();

  const pressedAt = performance.now();
  press('Next month');
  while (document.querySelectorAll(days).length < calendars) {
    await nextFrame();
  }
  const time = performance.now() - pressedAt;
  const calls = performance
    .getEntriesByType('resource')
    .filter(({name}) => /calendars\/\d+\/events/.test(name));
  const firstAsked = Math.min(...calls.map(({startTime}) => startTime));
  const lastAnswered = Math.max(...calls.map(({responseEnd}) => responseEnd));

  press('Previous month');
  do {
    await nextFrame();
  } while (isLoading());
  return time - (lastAnswered - firstAsked);
};

/** What the client itself needs for a month of others' calendars, full ones beside empty ones. */
export const measureMonth = async openClient => {
  const {monthAhead, openCalendar} = await import('../journeys/harness/openCalendar.ts');
  const client = await buildClient({appId: 'com.vorlan.react'});
  const open = async events => {
    const phone = await openClient(client);
    await phone.page.request.post('/control/world', {data: {events}});
    await openCalendar(phone, 'Ann Berger');
    return phone;
  };
  const month = monthAhead(1).toLocaleDateString('en', {month: 'long'});
  const times = {many: [], few: []};
  // One after the other: both look at the same world.
  for (const [load, events] of [
    ['few', calendars],
    ['many', 3000],
  ]) {
    const {page, close} = await open(events);
    for (let turn = 0; turn < months; turn += 1) {
      times[load].push(await page.evaluate(timeMonth, {calendars, month}));
    }
    await close();
  }
  return [
    {
      name: 'the next month of 20 calendars: 3,000 events / 20',
      ratio: median(times.many) / median(times.few),
      aim: 1.5,
    },
  ];
};
