/*
 * Plans, shares, filters and deletes calendar events, on one phone or on two that watch each
 * other. Days are derived with monthAhead and addDays rather than written out, and a phone has to
 * be paged to the right month before a day in it is pressed. Where two phones are used, a step on
 * one is checked on the other without a reload.
 */
import assert from 'node:assert/strict';
import {addDays} from 'date-fns/addDays';
import {format} from 'date-fns/format';
import {journey} from './harness/journey';
import {leavePage, monthAhead, openCalendar, pageOver, pressDay} from './harness/openCalendar';
import type {Phone} from './harness/phone';

const choose = async (phone: Phone, question: RegExp, option: string) => {
  await phone.field(question).click();
  await phone.press(option);
};

/** A finger pulls the days to the left, or back. */
const swipe = async ({context, page}: Phone, step: 1 | -1) => {
  // newCDPSession works with Chromium alone, so this helper and the time zone override below tie
  // the file to it.
  const finger = await context.newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', x?: number) =>
    finger.send('Input.dispatchTouchEvent', {type, touchPoints: x ? [{x, y: 250}] : []});
  // With step 1 the finger goes from 285 to 105, with -1 from 105 to 285, through moves of 30
  // pixels. That is 180 pixels either way.
  await touch('touchStart', 195 + step * 90);
  for (const way of [60, 30, 0, -30, -60, -90]) {
    await touch('touchMove', 195 + step * way);
  }
  await touch('touchEnd');
  await finger.detach();
};

journey(
  'a visit is planned, changed, handed over and deleted under the eyes of a colleague',
  async world => {
    const [ann, ben] = [await world.openPhone(), await world.openPhone()];
    await openCalendar(ann, 'Ann Berger');
    await ann.sees('Roof visit, Gable Street 4');
    await ann.sees('Busy');
    await ann.takePicture('calendar-month');

    const [next, afterNext] = [monthAhead(1), monthAhead(2)];
    await ann.press('Next month');
    await ann.sees(format(next, 'MMMM d, yyyy'));
    await swipe(ann, 1);
    await ann.sees(format(afterNext, 'MMMM d, yyyy'));
    await swipe(ann, -1);
    await ann.sees(format(next, 'MMMM d, yyyy'));
    const day = addDays(next, 9);
    await pressDay(ann, day);
    await openCalendar(ben, 'Ben Okafor');
    await ben.press('Next month');
    await pressDay(ben, day);

    await ann.press('New event');
    await ann.fill('Title', 'Gutter check');
    await choose(ann, /^Repeat/, 'Monthly');
    await choose(ann, /^End, Never/, 'Date');
    // No date is typed: choosing Date proposes this one, a month after the first visit, and Ben's
    // checks below rest on it.
    await ann.sees(format(addDays(afterNext, 9), 'MMM dd, yyyy'));
    await ann.press('Add Attendees');
    await ann.fill('Search name or email', 'tuan');
    await ann.press('Tuan');
    await ann.press('Attach users');
    await ann.press('OK');
    await leavePage(ann, 'Add Attendees');
    await ann.press('Create Event');
    await ben.sees('Gutter check');
    // The last day belongs to it, and nothing comes after.
    await ben.press('Next month');
    await ben.sees(format(afterNext, 'MMMM d, yyyy'));
    await pressDay(ben, addDays(afterNext, 9));
    await ben.sees('Gutter check');
    await ben.press('Next month');
    await pressDay(ben, addDays(monthAhead(3), 9));
    await ben.seesNo('Gutter check');
    await ben.press('Previous month');
    // Ben stays on the last day while Ann acts on the first, so the new title, the new owner and
    // the deletion have to reach the whole series.
    await pressDay(ben, addDays(afterNext, 9));

    await ann.press('Menu of Gutter check');
    await ann.press('Edit');
    await ann.fill('Title', 'Gutter repair');
    // What others change meanwhile takes no form away.
    await world.control.sendEvent({name: 'onCalendarEventUpdated', args: []});
    await ann.press('Edit Event');
    await ben.sees('Gutter repair');
    await ann.press('Menu of Gutter repair');
    await ann.press('Change Owner');
    await ann.fill('Search name or email', 'ben');
    await ann.press('Make Owner Ben Okafor');
    // Does nothing until the route has caught the request, which is why isSent is awaited before
    // letGo is called. The route stays on Ann's page, so another Submit would be held as well.
    let letGo = () => {};
    const isSent = new Promise<void>(resolve => {
      void ann.page.route('**/owner', route => {
        letGo = () => void route.continue();
        resolve();
      });
    });
    await ann.press('Submit');
    await isSent;
    await leavePage(ann, 'Change Owner');
    // Opened again while the first request is still held, so the late answer belongs to an earlier
    // visit to the page.
    await ann.press('Menu of Gutter repair');
    await ann.press('Change Owner');
    await pageOver(ann, 'Change Owner').waitFor();
    letGo();

    await ben.press('Menu of Gutter repair');
    // The answer to what Ann has sent leaves alone what she opened since then.
    await leavePage(ann, 'Change Owner');
    // Looked up while Ben's menu is open. It offers him Delete, pressed next, but not handing the
    // visit on.
    assert.equal(await ben.control('Change Owner').count(), 0);
    await ben.press('Delete');
    await ben.press('Yes');
    await ben.press('OK');
    await ann.seesNo('Gutter repair');
    await ben.seesNo('Gutter repair');
  },
);

journey('calendars are followed, hidden and dropped', async ({openPhone}) => {
  const phone = await openPhone();
  await openCalendar(phone, 'Ann Berger');
  await phone.press('Calendars');
  await phone.press('Add Calendars');
  const search = pageOver(phone, 'Add Calendars').getByRole('searchbox');
  await search.fill('new@roof.example');
  // Nobody without an account has a calendar.
  await phone.sees('No users have been found');
  await search.fill('gus');
  await phone.press('Add Gus Lindqvist');
  await phone.sees('Calendar has been successfully added');
  await phone.press('OK');
  await leavePage(phone, 'Add Calendars');
  await phone.press('Gus Lindqvist, gus.lindqvist@example.com');
  await phone.press('Tuan, tuan@example.com');
  await phone.takePicture('calendar-filter');
  await leavePage(phone, 'Calendars');
  await phone.sees('Training');

  await phone.press('Calendars');
  await phone.press('Menu of Tuan');
  await phone.press('Display this only');
  await leavePage(phone, 'Calendars');
  await phone.seesNo('Advice on solar panels');
  await phone.sees('Training');
  await phone.press('Calendars');
  await phone.press('Menu of Tuan');
  await phone.press('Unsubscribe');
  await phone.sees('Calendar has been successfully removed');
  await phone.press('OK');
  await phone.seesNo('tuan@example.com');
  await leavePage(phone, 'Calendars');
  // Tuan's was the one calendar still displayed, and dropping it doesn't bring the hidden ones
  // back.
  await phone.sees('Event list is empty...');
});

journey('without a network the calendar refuses, and keeps what was typed', async world => {
  const phone = await world.openPhone();
  await openCalendar(phone, 'Ann Berger');
  await phone.press('New event');
  await phone.fill('Title', 'Storm damage');
  await world.control.goOffline();
  await phone.sees('Create Events is not available offline');
  await phone.takePicture('calendar-form-offline');
  await world.control.goOnline();
  await phone.press('Create Event');
  // The month has missed what the hub told in between, and loads anew.
  await phone.press(/, Storm damage, Event$/);
  await phone.sees('Owner');
  await world.control.goOffline();
  await phone.sees('Events is not available offline');
  await phone.press('Back');
  await phone.sees('Event list is empty...');
  assert.equal(await phone.control('New event').count(), 0);
  await phone.press('Calendars');
  await phone.sees(/^This action is not available in Offline Mode/);
  await phone.takePicture('calendar-offline');
  await world.control.goOnline();
  await phone.sees('Storm damage');
});

/** The last day before the clocks change. */
const findEveOfChange = () => {
  let day = new Date();
  // getTimezoneOffset gives the minutes behind UTC: in New York 300 in winter and 240 in summer.
  // The search ends on the day whose offset differs from that of the next. A zone that never
  // changes its clocks would keep this running for ever, so TZ has to be set before the call.
  while (day.getTimezoneOffset() === addDays(day, 1).getTimezoneOffset()) {
    day = addDays(day, 1);
  }
  return day;
};

journey('elsewhere, a daily watch keeps its hours when the clocks change', async ({openPhone}) => {
  const timezoneId = 'America/New_York';
  // The service stands there as well. No journey of this file comes after this one.
  process.env.TZ = timezoneId;
  const phone = await openPhone();
  const browser = await phone.context.newCDPSession(phone.page);
  // The browser keeps a time zone of its own, and it has to agree with the one in which the test
  // reckons its days.
  await browser.send('Emulation.setTimezoneOverride', {timezoneId});
  await openCalendar(phone, 'Ann Berger');
  const eve = findEveOfChange();
  const title = format(eve, 'MMMM');
  // Pages on until the heading shows the month and year of that day, whatever day of the month it
  // names. No press is needed when that month is already shown.
  while ((await phone.text(new RegExp(`^${title} \\d+, ${eve.getFullYear()}$`)).count()) === 0) {
    await phone.press('Next month');
  }
  await pressDay(phone, eve);
  await phone.press('New event');
  await phone.fill('Title', 'Night watch');
  for (const [field, hour] of [
    [/^Start time/, '04'],
    [/^End time/, '05'],
  ] as const) {
    await phone.press(field);
    await phone.field('Hours').getByText(hour, {exact: true}).click();
    await phone.field('Minutes').getByText('00', {exact: true}).click();
    await phone.press('Done');
  }
  await choose(phone, /^Repeat/, 'Daily');
  await phone.press('Create Event');
  // Steps of 24 hours would move 04:00 to 05:00 when the clocks go forward and to 03:00 when they
  // go back, so the name has to read 04:00 on each of these days.
  for (const days of [0, 1, 2]) {
    await pressDay(phone, addDays(eve, days));
    await phone.control('04:00 AM, 05:00 AM, Night watch, Event').waitFor();
  }
});
