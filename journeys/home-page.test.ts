/*
 * Walks from the home page to the places it leads to, and from the lists of chats and forms into
 * single sessions and back. Failures are queued through `control` ahead of the step that meets
 * them, so their order matters. The lists are checked again after the return, for a step back must
 * find them as they were, apart from what has changed meanwhile.
 */
import assert from 'node:assert/strict';
import {journey} from './harness/journey';
import {signIn} from './harness/signIn';
import {until} from './harness/until';

const lakeside = 'Lakeside Remote Care';

journey('the home page counts, calls for help and leads on', async ({openPhone, control}) => {
  const phone = await openPhone();
  // Has to be queued before the sign-in, because the home page asks for its counts as soon as it
  // opens.
  await control.answerNext({path: '/api/contentform/byuser/count', status: 500});
  await signIn(phone, 'Ann Berger', lakeside);
  await phone.sees('Ann Berger!');
  await phone.press('Count Forms again');
  // Sessions and forms. A count that fails leaves the others alone.
  await until(
    () => phone.text('30').count(),
    count => count === 2,
  );
  await phone.takePicture('home-page');

  // Any month, day and time will do, so the pattern doesn't depend on when the journey runs.
  const banner = /^We update our servers from \w+ \d\d \d\d:\d\d to \w+ \d\d \d\d:\d\d\./;
  await phone.press(banner);
  await phone.control('https://lakeside.example/news').waitFor();
  await phone.takePicture('maintenance-message');
  await phone.press('Got it');

  const tiles = ['Sessions', 'Messages', 'Forms', 'Calendar', 'Media', 'Training materials'];
  for (const tile of tiles) {
    await phone.press(tile);
    await phone.press('Back');
    await phone.sees('Ann Berger!');
  }

  // What is cleared on one feed is gone from the other.
  const message = 'Maria wrote about the evening call';
  await phone.press('Hospitals');
  await phone.press('Menu');
  await phone.press(/^Notifications/);
  await phone.press(`Menu of ${message}`);
  await phone.press('Clear');
  await phone.seesNo(message);
  await control.pressBack();
  await phone.press('Home');
  // Waiting for the greeting first matters: on a page that is still empty, the message would be
  // missing anyway.
  await phone.sees('Ann Berger!');
  await phone.seesNo(message);

  const hosts = '/api/contents/alertowners';
  // Just the first request gets this answer. The second round of the loop takes the same two steps
  // and succeeds, which also shows that a failure doesn't block another try.
  await control.answerNext({path: hosts, status: 400, body: {Error: {Message: 'Nobody is there'}}});
  for (const outcome of ['Nobody is there', 'The hosts have been alerted']) {
    await phone.press('Contact Medical Help');
    await phone.press('Request assistance');
    await phone.sees(outcome);
  }
  await control.goOffline();
  await phone.press('Contact Medical Help');
  await phone.press('Call 911');
  // The whole list is compared, so this call must be the one link noted up to here. It has to work
  // without a network.
  assert.deepEqual(await control.noted('linkOpened'), [{url: 'tel:911'}]);

  // What couldn't be counted at the start is counted when the network is back.
  await phone.page.reload();
  await phone.sees('Ann Berger!');
  await control.goOnline();
  // Nobody presses "Count Forms again" this time; both numbers have to come by themselves.
  await until(
    () => phone.text('30').count(),
    count => count === 2,
  );
});

journey('each chat opens in its session, which leads back to the list', async ({openPhone}) => {
  const phone = await openPhone();
  await signIn(phone, 'Ann Berger', lakeside);
  await phone.press('Messages');
  await phone.control(/^Morning round, Mrs Adler.* 120 unread$/).waitFor();
  await phone.takePicture('chats-of-all-sessions');
  await phone.fill('Search', ' lund ');
  await phone.seesNo('Lunch, Mr Keita');
  // The end of the pattern matters. Before reading, the label ends in "ate everything. 1 unread";
  // the pattern after the return ends at "everything." and so matches once the count is gone.
  const unread = /^Evening call, Mrs Lund.*ate everything\. 1 unread$/;
  await phone.press(unread);
  await phone.sees('She slept well and ate everything.');
  await phone.field('Type your message here...').waitFor();
  await phone.press('Back');
  // The list stands as it was, but for what was read meanwhile.
  await phone.control(/^Evening call, Mrs Lund.*ate everything\.$/).waitFor();
  // The blanks are still there: the field keeps what was typed, not a trimmed form of it.
  assert.equal(await phone.field('Search').inputValue(), ' lund ');

  await phone.fill('Search', '');
  await phone.press('New chat');
  await phone.press(/^Maria/);
  await phone.press(/^Lunch, Mr Brandt/);
  // The refusal leaves the user on the choice of sessions, where the next step searches for
  // another one.
  await phone.sees('Access to the chat is restricted for Reviewer.');
  await phone.fill('Search session name', 'ferri');
  await phone.press(/^Morning round, Mrs Ferri/);
  await phone.fill('Type your message here...', 'Only for you');
  await phone.press('Send');
  await phone.takePicture('chat-with-chosen-user');
  // Back retraces the way in, one screen at a time: from the chat to the session, the user and the
  // list.
  for (const place of ['Select Session', 'Select User', 'Messages']) {
    await phone.press('Back');
    await phone.sees(place);
  }
  await phone.control(/^Morning round, Mrs Ferri.*Only for you/).waitFor();
});

journey('each form opens in its session as it shows its questions', async ({openPhone}) => {
  const phone = await openPhone();
  await signIn(phone, 'Ann Berger', lakeside);
  await phone.press('Forms');
  await phone.fill('Search', 'Lunch, Mrs Lund');
  await phone.seesNo('Evening call, Mr Osei');
  await phone.takePicture('forms-of-all-sessions');

  // One question at a time, from a list that lies above the session's forms.
  await phone.press(/^Care round/);
  await phone.press(/^How does the client feel today/);
  // The first step back leads from the question to its form, the second to the session's forms,
  // where "Medicine" stands too. The press after the loop leaves the session.
  for (const place of ['Care round', 'Medicine']) {
    await phone.press('Back');
    await phone.sees(place);
  }
  await phone.press('Back');
  // All questions at once lie above nothing.
  await phone.press(/^Medicine/);
  await phone.sees('Was it taken?');
  await phone.press('Back');
  // A single step back is enough here. The label names the session as well, which tells this list
  // from the forms inside a session.
  await phone.control(/^Medicine Lunch, Mrs Lund$/).waitFor();
});
