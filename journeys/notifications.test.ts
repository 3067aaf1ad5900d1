/*
 * Drives the notifications feed in a page that plays the phone, while a control object changes
 * what the service, the network and the badge do around it. The journeys sign in, open the feed
 * and address a notification by its text, either pressing it to follow it or using its menu to
 * clear, decline or accept it. Afterwards they check that the entry is gone or still there, and
 * some also compare the latest badge count. Entries are used up as a journey goes on, so the order
 * of its steps matters.
 */
import type {Control} from './harness/control';
import {journey} from './harness/journey';
import type {Phone} from './harness/phone';
import {signIn} from './harness/signIn';
import {until} from './harness/until';

/**
 * Waits for "Today" at the end, so callers start with entries on the screen and not with a feed
 * that is still loading.
 */
const openFeed = async (phone: Phone, person: string) => {
  await signIn(phone, person, 'Highroof Inspections');
  await phone.press('Menu');
  await phone.press(/^Notifications/);
  await phone.sees('Today');
};

/** A notification is named by its text and the time of its sending. */
const press = async (phone: Phone, notification: string) =>
  phone.page.getByRole('button', {name: `${notification} Sent`}).click();

/**
 * The menu carries the notification's text in its own name, which is how the right one is found
 * among many entries.
 */
const act = async (phone: Phone, notification: string, action: string) => {
  await phone.press(`Menu of ${notification}`);
  await phone.press(action);
};

/** While a session opens there is no way back out of it. */
const leaveSession = async (phone: Phone, control: Control) => {
  // Back is pressed only once "Media" shows the session to be open. "Filter" then proves that the
  // feed is in front again.
  await phone.control('Media').waitFor();
  await control.pressBack();
  await phone.control('Filter').waitFor();
};

/** What the app's icon says, as everybody outside the app sees it. */
const badgeIs = (control: Control, count: number) =>
  until(
    async () => (await control.noted('badge')).at(-1),
    badge => (badge as {count: number}).count === count,
  );

/**
 * These texts are the only handle on the entries: press and act find buttons and menus by them, so
 * they have to match what the feed shows.
 */
const message = 'Ben Okafor wrote to everybody in "Roof survey, Gable Street 4"';
const help = 'Gus Lindqvist asks for help in "Chimney crack, Mill Lane 7"';
const approved = 'Your answer to "Condition of the tiles" was approved';
const rejected = 'Your answer to "Condition of the tiles" was rejected';
const reminder = 'Please answer "Is the ladder secured?"';
const privateMessage = 'Ben Okafor wrote to you';
const course = '"Reading a roof plan" is new for you';
const broken = 'A message from nowhere';

journey('a notification leads to what it is about, and is then done with', async world => {
  const phone = await world.openPhone();
  const {control} = world;
  await openFeed(phone, 'Ann Berger');
  await phone.takePicture('notifications');

  // Follows one notification there and back, then expects it to be gone from the feed. A
  // notification can therefore be used once in a journey.
  const leadsTo = async (notification: string, place: string | RegExp, isQuestion = false) => {
    await press(phone, notification);
    await phone.sees(place);
    // A question takes two steps back: this one uncovers the list with "Skylights", and the one in
    // leaveSession leaves the session.
    if (isQuestion) {
      // It lies above the list of forms.
      await control.pressBack();
      await phone.sees('Skylights');
    }
    await leaveSession(phone, control);
    await phone.seesNo(notification);
  };
  await leadsTo(message, 'Can you order the tiles?');
  await leadsTo(help, 'Chimney crack, Mill Lane 7');
  await leadsTo(approved, 'Condition of the tiles', true);
  await leadsTo(rejected, 'Condition of the tiles', true);
  await leadsTo(reminder, 'Is the ladder secured?', true);
  await leadsTo(privateMessage, /^Done. Is the angle right/);
});

journey('a notification is cleared, declined or refused, and the count follows', async world => {
  const phone = await world.openPhone();
  const {control} = world;
  await openFeed(phone, 'Ann Berger');

  // Spoils a single answer. The first Decline fails and has to keep the entry, while the second, a
  // few lines on, reaches the service and removes it.
  await control.answerNext({path: '/api/approvalRequests/reject', status: 500});
  await act(phone, help, 'Decline');
  await phone.sees("Can't remove notification. Please, try later");
  await phone.sees(help);
  await act(phone, message, 'Clear');
  await act(phone, help, 'Decline');
  await phone.seesNo(message);
  await phone.seesNo(help);
  // The count after exactly two removals, one cleared and one declined. The failed attempt must
  // not have lowered it as well.
  await badgeIs(control, 128);
  await act(phone, reminder, 'Clear');
  await act(phone, course, 'Clear');
  await phone.seesNo(reminder);
  await phone.seesNo(course);

  await press(phone, broken);
  await phone.sees('Something went wrong. Please try later');

  await control.goOffline();
  await phone.sees('Disconnected');
  const everyday = 'Answer 1 was approved';
  await press(phone, everyday);
  await phone.sees(/^This action is not available in Offline Mode/);
  // The notice goes away by itself. Without this wait, the check after "Clear" could be met by the
  // old notice instead of a new one.
  await phone.seesNo(/^This action is not available in Offline Mode/);
  await act(phone, everyday, 'Clear');
  await phone.sees(/^This action is not available in Offline Mode/);
  await phone.sees(everyday);
});

journey('invitations come, go and are answered while the feed is open', async world => {
  const phone = await world.openPhone();
  const {control} = world;
  await openFeed(phone, 'Ben Okafor');
  const balcony = 'Ann Berger invites you to "Balcony, Elm Row 3"';
  const facade = 'Ann Berger invites you to "Facade, run out three times"';
  await control.notify(12, 'Something new');
  await phone.sees('Something new');
  // The count runs 3 with the new entry, 2 after the declined invitation, one less for the
  // accepted one, and 2 again once "Something newer" arrives.
  await badgeIs(control, 3);

  await act(phone, facade, 'Decline');
  await phone.seesNo(facade);
  await badgeIs(control, 2);
  await act(phone, balcony, 'Accept');
  await phone.sees('Balcony, Elm Row 3');
  await leaveSession(phone, control);
  await phone.seesNo(balcony);

  // What the filter hides comes all the same, and shows with it off.
  await phone.press('Filter');
  // Only invitations are let through from here on. Both have been answered by now, so the feed has
  // nothing left to show.
  await phone.press('Clear all');
  await phone.press('Invites');
  await phone.press('Apply');
  await phone.sees('No notifications are here yet');
  await phone.takePicture('notifications-none');
  await control.notify(12, 'Something newer');
  await badgeIs(control, 2);
  await phone.press('Filter, on');
  await phone.press('Select all');
  await phone.press('Apply');
  await phone.sees('Something newer');

  // Has to be set before the reload, because it is the feed's first request after the new start
  // that should fail. It is used up by that request, so "Retry" gets the real feed.
  await control.answerNext({
    path: '/api/approvalRequests/getMobileNotifications',
    status: 503,
    body: {Error: {Message: 'The feed rests until noon.'}},
  });
  await phone.page.reload();
  await phone.press('Menu');
  await phone.press(/^Notifications/);
  await phone.sees('The feed rests until noon.');
  await phone.press('OK');
  await phone.sees('Cannot load notifications. Please try later.');
  await phone.takePicture('notifications-failed');
  await phone.press('Retry');
  await phone.sees('Something newer');
});
