/*
 * Books published hours and attaches sessions to events, with requests held back at the browser so
 * that the moments in between can be checked. A held request gives its Route to a promise; the
 * journey looks at the page while the request waits, then continues or aborts it. The first
 * journey needs both phones on the same day, as one publishes what the other books.
 */
import {addDays} from 'date-fns/addDays';
import type {Route} from 'playwright-core';
import {journey} from './harness/journey';
import {monthAhead, openCalendar, pageOver, pressDay} from './harness/openCalendar';
import {until} from './harness/until';

/**
 * Fits names with a dash between two spaces. The journey counts the free slots by it: 3 once they
 * are published, 2 after one is booked.
 */
const slot = / - /;

journey('published hours are booked by a colleague, who brings a session along', async world => {
  const [ben, ann] = [await world.openPhone(), await world.openPhone()];
  const day = addDays(monthAhead(1), 9);
  await openCalendar(ben, 'Ben Okafor');
  await ben.press('Next month');
  await pressDay(ben, day);
  await openCalendar(ann, 'Ann Berger');
  await ann.press('Next month');
  await pressDay(ann, day);

  await ben.press('New event');
  await ben.press('Appointment Slots');
  await ben.fill('Title', 'Advice on gutters');
  await ben.fill('Interval', '0020 minutes');
  await ben.press('Create Appointment Slots');

  await ann.press(/, Advice on gutters, Appointment slot$/);
  // Waits for the full number, as the slots may not appear together: at 20 minutes each, three of
  // them make an hour.
  await until(
    () => ann.control(slot).count(),
    count => count === 3,
  );
  await ann.takePicture('calendar-slots');
  await ann.control(slot).first().click();
  await ann.fill('Title', 'Leaking gutter');
  await ann.press('Attach existing');
  await ann.fill('Search Inspection', 'nowhere');
  await ann.sees('No Inspections have been found');
  // That goes as soon as the next search begins.
  const asked = Promise.withResolvers<Route>();
  await ann.page.route(/chimney/, asked.resolve, {times: 1});
  await ann.fill('Search Inspection', 'chimney crack');
  // The request is out and unanswered now, so the notice below has to go by the start of the
  // search, not by its results.
  const search = await asked.promise;
  await ann.seesNo('No Inspections have been found');
  await search.continue();
  await ann.press('Attach Chimney crack, Mill Lane 7');
  await ann.control('Remove Chimney crack, Mill Lane 7').waitFor();
  await pageOver(ann, 'Attach Inspection').waitFor({state: 'hidden'});
  await ann.takePicture('calendar-booking');
  // The session comes before the form, which is as it was when the session closes.
  await ann.press(/^Chimney crack, Mill Lane 7/);
  await ann.control('Chat').waitFor();
  await pageOver(ann, 'Book').waitFor({state: 'hidden'});
  await ann.press('Back');
  await ann.control('Remove Chimney crack, Mill Lane 7').waitFor();
  // The list of free slots doesn't come any more: the booked one goes all the same.
  await world.control.answerNext({
    path: '/api/calendars/12/appointmentslots',
    method: 'GET',
    status: 500,
  });
  await ann.press('Book');
  await until(
    () => ann.control(slot).count(),
    count => count === 2,
  );
  // Ben has pressed nothing since he published, so the booking has to reach his open calendar by
  // itself.
  await ben.sees('Leaking gutter');

  await pageOver(ann, 'Book').waitFor({state: 'hidden'});
  await ann.press('Back');
  await ann
    .control(/, Leaking gutter, Appointment$/)
    .first()
    .click();
  await ann.press(/^Chimney crack, Mill Lane 7/);
  await ann.control('Chat').waitFor();
});

journey('a session is made for an event', async world => {
  const phone = await world.openPhone();
  await openCalendar(phone, 'Ann Berger');
  // Stops short of Create session, so that the second part below can slow requests down before the
  // creation. The three answers make up the session's name, Mill Lane 1_Audit_Gutter.
  const nameSession = async () => {
    await phone.press('Create new');
    await phone.fill('Site', 'Mill Lane 1');
    await phone.field(/^Kind of visit/).click();
    await phone.press('Audit');
    await phone.press('Gutter');
  };
  // Who turns away from a session that is being made has an event without it.
  const asked = Promise.withResolvers<Route>();
  await phone.page.route('**/api/contents/createcontent', asked.resolve, {times: 1});
  await phone.press('New event');
  await phone.fill('Title', 'Holiday');
  await nameSession();
  await phone.press('Create session');
  const creation = await asked.promise;
  await pageOver(phone, 'Session name').getByRole('button', {name: 'Back'}).click();
  await phone.press('Create Event');
  await phone.control(/, Holiday, Event$/).waitFor();
  // The event above was made while this request was still held. Aborted here, it never reaches the
  // service; the route served once, so the next creation goes through.
  await creation.abort();

  await phone.press('New event');
  await phone.fill('Title', 'First look');
  await nameSession();
  // However long the new session takes, the event isn't made without it.
  await phone.page.route('**/api/contents?**', route =>
    setTimeout(() => void route.continue(), 1000),
  );
  await phone.press('Create session');
  await phone.press('Create Event');
  await phone.press(/, First look, Event$/);
  await phone.control(/^Mill Lane 1_Audit_Gutter/).waitFor();
});
