/*
 * Opens training articles from a session, a push, a notification and the list of all sessions, and
 * marks them as read. An article is a dialog, so article limits a search to it, and closeArticle
 * waits for it to go before the list is used again. Names of entries that begin with "Unread" or
 * "Read", and the number on "More", show whether the reading has been recorded. Failures and a
 * lost network are set up just before the step that meets them.
 */
import assert from 'node:assert/strict';
import {journey} from './harness/journey';
import {roofSurvey} from './harness/openMedia';
import type {Phone} from './harness/phone';
import {signIn} from './harness/signIn';
import {until} from './harness/until';

const signInAnn = (phone: Phone) => signIn(phone, 'Ann Berger', 'Highroof Inspections');

/** An article lies over its list, which has a way back of its own. */
const article = (phone: Phone) => phone.page.getByRole('dialog');
const closeArticle = async (phone: Phone) => {
  await article(phone).getByRole('button', {name: 'Back'}).click();
  await article(phone).waitFor({state: 'detached'});
};

journey('an inspector reads what the job needs, and says so', async ({openPhone, control}) => {
  const phone = await openPhone();
  await signInAnn(phone);
  await phone.press(new RegExp(`^${roofSurvey}`));
  await phone.press('More, 3 unread');
  await phone.press(/^Courses, 3 unread/);
  await phone.takePicture('training-list');

  // Searched, and page by page.
  await phone.fill('Search', 'moisture');
  await phone.seesNo('Safe on the ladder');
  await phone.sees('Reading a moisture meter, part 1');
  await phone.fill('Search', '');
  await phone.sees('Safe on the ladder');
  // The wheel acts on whatever lies under the mouse, so the mouse is first put over the list.
  await phone.text('Safe on the ladder').hover();
  await until(
    async () => {
      // Each turn scrolls on and then counts without waiting. "Part 7" isn't there at first and
      // turns up only after enough scrolling, as further pages are loaded.
      await phone.page.mouse.wheel(0, 2000);
      return phone.text('Sealing a chimney, part 7').count();
    },
    count => count > 0,
  );
  // Back to the top, where the entry for the next step stands.
  await phone.page.mouse.wheel(0, -5000);

  // Text with a picture and links. What runs by itself in it doesn't.
  await phone.press(/^Unread Safe on the ladder/);
  await phone.sees('If somebody falls');
  await phone.takePicture('training-article');
  await phone.press('A link that runs something');
  await phone.press('whole guide');
  // Two links were pressed, but only one address may be noted: the link that runs something must
  // have led nowhere. The title is checked below for traces of a script.
  assert.deepEqual(await control.noted('linkOpened'), [{url: 'https://example.com/ladders'}]);
  assert.notEqual(await phone.page.title(), 'run');
  await phone.page.bringToFront();

  // The method limits the failure to a post, so that reading from the same service doesn't use it
  // up.
  await control.answerNext({path: '/article-service', method: 'post', status: 500});
  await phone.press('Mark as read');
  await phone.sees("Can't mark as read. Please try later.");
  await phone.press('Mark as read');
  // The success has to show in two places: the number on "More" falls from 3 to 2, and the entry
  // turns from "Unread" to "Read".
  await phone.control('More, 2 unread').waitFor();
  await phone.control(/^Read Safe on the ladder/).waitFor();

  // A document that doesn't come at once.
  await control.answerNext({path: '/files/samples/plan.pdf', status: 404});
  await phone.press(/Reading a roof plan/);
  await phone.sees("Can't load the document. Please try later.");
  await phone.press('Retry');
  // The pages of the document are drawn on canvases, so the first one in the dialog shows that the
  // retry has worked.
  await article(phone).locator('canvas').first().waitFor();
  await phone.takePicture('training-document');
  await closeArticle(phone);

  for (const unsupported of [/What do you know/, /Solar panels in the rain/]) {
    await phone.press(unsupported);
    await phone.sees(/" is unsupported$/);
    await closeArticle(phone);
  }

  await control.goOffline();
  await phone.sees('Disconnected');
  // This article has been open before, yet it isn't available offline. Once the network is back,
  // "Retry" must load it in the same place.
  await phone.press(/^Read Safe on the ladder/);
  await phone.sees('Course is not found');
  await phone.takePicture('training-offline');
  await control.goOnline();
  await phone.press('Retry');
  await phone.sees('If somebody falls');
});

journey('a push, a notification and the list of all sessions open an article once', async world => {
  const phone = await world.openPhone();
  const {control} = world;
  await signInAnn(phone);
  const opensOnce = async (inSession: boolean) => {
    await article(phone).getByText('If somebody falls').waitFor();
    await closeArticle(phone);
    if (inSession) {
      // Leaving for "Users" and coming back to the courses must not open the article a second
      // time. The entry is waited for before the dialogs are counted, because count() doesn't wait
      // and would give zero too early.
      await phone.press('Users');
      await phone.press(/^More/);
      await phone.press(/^Courses/);
      await phone.control(/Safe on the ladder/).waitFor();
      assert.equal(await article(phone).count(), 0);
      await control.pressBack();
    }
  };

  const data = {
    Type: 'TrainingMaterialReminder',
    ContentId: '101',
    ContentTrainingMaterialId: '801',
    TrainingMaterialId: '701',
    TrainingMaterialTitle: 'Safe on the ladder',
  };
  // A device without topics hasn't registered for pushes yet, so the push is held back until there
  // is at least one.
  await until(
    async () => (await control.devices()).flatMap(({topics}) => topics),
    ({length}) => length > 0,
  );
  await control.push({message: {messageId: '1', data}, how: 'opened'});
  await opensOnce(true);

  await phone.press('Menu');
  await phone.press(/^Notifications/);
  await phone.press(/^Please read "Safe on the ladder"/);
  await opensOnce(true);

  await phone.press('Menu');
  await phone.press('Courses');
  await phone.takePicture('training-all');
  await phone.press(/^Unread Safe on the ladder Chimney crack/);
  await phone.press('Mark as read');
  const read = phone.control(/^Read Safe on the ladder Chimney crack/);
  await read.waitFor();

  // Whoever is called away from an article sees the chat, and finds the article again afterwards.
  await read.click();
  await article(phone).getByText('If somebody falls').waitFor();
  // 12 and 11 are the accounts of Ben and Ann, as in the journeys with the website, so this is a
  // message from him to her in session 101.
  const chat = {Type: 'PrivateMessage', ContentId: '101', UserId: '12', ReceiverId: '11'};
  await control.push({message: {messageId: '2', data: chat}, how: 'opened'});
  await article(phone).waitFor({state: 'detached'});
  await phone.field('Type your message here...').waitFor();
  // The article was taken down for the chat, so going back has to open it anew, not merely uncover
  // it.
  await control.pressBack();
  await article(phone).getByText('If somebody falls').waitFor();
  await closeArticle(phone);

  await control.goOffline();
  await phone.sees('Disconnected');
  // The list has been loaded before, but a search in it needs the service, so offline it answers
  // with the message.
  await phone.fill('Search', 'ladder');
  await phone.sees('This action is not available offline.');
  await phone.takePicture('training-all-offline');
});
