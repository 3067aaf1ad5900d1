import assert from 'node:assert/strict';
import {isShown} from './harness/isShown';
import {journey} from './harness/journey';
import {roofSurvey} from './harness/openMedia';
import type {Phone} from './harness/phone';
import {openIdentityPage, signIn} from './harness/signIn';
import {until} from './harness/until';

const openSession = async (phone: Phone, person: string) => {
  await signIn(phone, person, 'Highroof Inspections');
  await phone.press(new RegExp(`^${roofSurvey}`));
};

const openChat = async (phone: Phone, person: string) => {
  await openSession(phone, person);
  await phone.press(/^Chat/);
};

const write = async (phone: Phone, text: string) => {
  await phone.fill('Type your message here...', text);
  await phone.press('Send');
};

journey(
  'two people talk to all and to each other, and see what they have not read',
  async ({openPhone}) => {
    const ann = await openPhone();
    const ben = await openPhone();
    await Promise.all([openChat(ann, 'Ann Berger'), openChat(ben, 'Ben Okafor')]);
    await ann.sees('Can you order the tiles?');
    await write(ann, 'They come tomorrow.');
    await ben.sees('They come tomorrow.');
    await write(ben, 'Perfect!');
    await ann.sees('Perfect!');
    await ann.takePicture('chat-everyone');

    // Thirty messages are more than the first page holds.
    await ann.press('Ben Okafor, 30 unread');
    await ann.sees('Unread Messages');
    await ann.takePicture('chat-private');
    await ann.press('Newest messages');
    await ann.control('Ben Okafor').waitFor();
    await ann.control('Chat').waitFor();
    await write(ann, 'This stays between us.');

    await ben.press('Ann Berger, 1 unread');
    await ben.sees('This stays between us.');
    await ben.control('Ann Berger').waitFor();
    await write(ben, 'Of course.');
    await ann.sees('Of course.');
    await ann.press('Everyone');
    await ann.seesNo('Of course.');
    await write(ben, 'Are you there?');
    await ann.control('Ben Okafor, 1 unread').waitFor();

    // What was read is known to the service: a fresh start counts the same.
    await ann.press('Back');
    await ann.press(new RegExp(`^${roofSurvey}`));
    await ann.control('Chat, 1 unread').waitFor();

    // What can't scroll is read as well.
    for (const phone of [ann, ben]) {
      await phone.press('Back');
      await phone.press(/^Chimney crack/);
      await phone.press('Chat');
    }
    await write(ben, 'Shall I come?');
    await ann.sees('Shall I come?');
    await write(ann, 'Yes, please.');
    await ben.sees('Yes, please.');
    await ann.press('Tuan');
    await write(ben, 'At noon, then.');
    await ann.press('Everyone, 1 unread');
    await ann.control('Everyone').waitFor();
  },
);

journey('a push leads to the first of many unread messages', async ({openPhone, control}) => {
  const ann = await openPhone();
  await signIn(ann, 'Ann Berger', 'Highroof Inspections');
  await ann.page.route('**/chats/bycontent/**', async route => {
    // The messages come before their counts.
    await ann.sees('Yes, thank you! (30)');
    await route.continue();
  });
  const data = {Type: 'PrivateMessage', ContentId: '101', UserId: '12', ReceiverId: '11'};
  await control.push({message: {messageId: '1', data}, how: 'opened'});
  await ann.sees('Unread Messages');
});

journey('what comes while the phone is dark is not read yet', async ({openPhone}) => {
  const [ann, ben] = [await openPhone(), await openPhone()];
  for (const [phone, person] of [
    [ann, 'Ann Berger'],
    [ben, 'Ben Okafor'],
  ] as const) {
    await signIn(phone, person, 'Highroof Inspections');
    await phone.press(/^Chimney crack/);
    await phone.press('Chat');
  }
  // Phones draw on behind a dark screen, as this page does.
  const turnScreen = (visibilityState: string) =>
    ann.page.evaluate(state => {
      Object.defineProperty(document, 'visibilityState', {value: state, configurable: true});
      document.dispatchEvent(new Event('visibilitychange'));
    }, visibilityState);
  await turnScreen('hidden');
  await write(ben, 'Shall I come?');
  await ann.sees('Shall I come?');
  await ann.control('Everyone, 1 unread').waitFor();
  await turnScreen('visible');
  await ann.control('Everyone').waitFor();
});

journey('people discuss a page and an answer', async ({openPhone, control}) => {
  const [ann, ben] = [await openPhone(), await openPhone()];
  await Promise.all([openSession(ann, 'Ann Berger'), openSession(ben, 'Ben Okafor')]);
  for (const phone of [ann, ben]) {
    await phone.press('Media');
    await phone.press('Menu of Broken tiles');
    await phone.press('Open page discussion');
    await phone.sees('Discuss');
  }
  await write(ann, 'Which tile is it?');
  await ben.sees('Which tile is it?');
  await ann.takePicture('chat-page');

  // The hub alone is away, and comes back.
  await control.stopHub();
  await write(ben, 'The third from the left.');
  await ben.sees('The third from the left.');
  await control.startHub();
  await ann.sees('The third from the left.');

  for (const phone of [ann, ben]) {
    await phone.press('Back');
    await phone.press('Menu of Broken tiles');
    await phone.press('Open page answers');
    await phone.press(/VX-204-118/);
    await phone.sees('Discuss');
  }
  await write(ben, 'Is this the serial number?');
  await ann.sees('Is this the serial number?');
  await ann.seesNo('The third from the left.');
  await ann.takePicture('chat-answer');

  // The network goes while she writes on.
  const field = ann.field('Type your message here...');
  await field.fill('Yes, it is');
  await control.goOffline();
  await field.waitFor({state: 'hidden'});
  await control.goOnline();
  await field.waitFor();
  assert.equal(await field.inputValue(), 'Yes, it is');
});

journey('what could not be sent stands in its field again', async ({openPhone, control}) => {
  const ann = await openPhone();
  await openChat(ann, 'Ann Berger');
  const field = ann.field('Type your message here...');
  const holds = (text: string) =>
    until(
      () => field.inputValue(),
      value => value === text,
    );

  // Refused while Ann looks into another room
  await control.answerNext({path: '/api/chatMessage', method: 'POST', status: 500, delay: 1500});
  await write(ann, 'Bring the long ladder.');
  await ann.press(/^Ben Okafor/);
  await ann.sees("Can't send message. Please, try later.");
  await holds('');
  await ann.press('Everyone');
  await holds('Bring the long ladder.');

  // The network goes while she writes on.
  await ann.fill('Type your message here...', 'Bring both ladders.');
  await control.goOffline();
  await ann.press('Send');
  await control.goOnline();
  await isShown(ann, 'Online');
  await holds('Bring both ladders.');
  await ann.press('Send');
  await ann.text('Bring both ladders.').first().waitFor();
  await holds('');

  // The hub says nothing.
  await control.stopHub();
  await write(ann, 'The short one as well.');
  await ann.sees('The short one as well.');
});

journey('what was on its way when the app ended stands in its field again, once', async world => {
  const ann = await world.openPhone();
  await openChat(ann, 'Ann Berger');
  await ann.sees('Can you order the tiles?');
  // Nobody answers. One text doesn't even get there.
  await ann.page.route('**/api/chatMessage', async route => {
    if (!route.request().postData()?.includes('ladder')) {
      await route.fetch();
    }
  });
  await write(ann, 'Bring the long ladder.');
  await write(ann, 'It is raining.');
  await write(ann, 'It is raining.');
  const said = ann.text('It is raining.');
  await said.nth(1).waitFor();

  await ann.page.reload();
  await ann.page.unrouteAll({behavior: 'ignoreErrors'});
  await ann.press(new RegExp(`^${roofSurvey}`));
  await ann.press(/^Chat/);
  const field = ann.field('Type your message here...');
  await until(
    () => field.inputValue(),
    value => value === 'Bring the long ladder.',
  );
  await ann.press('Send');
  await ann.sees('Bring the long ladder.');
  await until(
    () => field.inputValue(),
    value => value === '',
  );
  assert.equal(await said.count(), 2);
});

journey('a message without an answer comes back only when it did not arrive', async world => {
  const ann = await world.openPhone();
  await openChat(ann, 'Ann Berger');
  await ann.sees('Can you order the tiles?');
  await ann.page.route('**/api/chatMessage', async route => {
    if (!route.request().postData()?.includes('ladder')) {
      await route.fetch();
    }
    await route.abort();
  });
  await ann.page.route('**/api/chatMessage/bycontent/**', route => route.abort());
  await write(ann, 'It is raining.');
  await write(ann, 'Bring the long ladder.');
  await ann.sees('No answer yet. The chat will show whether your message was sent.');
  await ann.sees('It is raining.');
  await ann.takePicture('chat-in-doubt');
  const field = ann.field('Type your message here...');
  assert.equal(await field.inputValue(), '');

  await ann.page.unrouteAll({behavior: 'ignoreErrors'});
  await until(
    () => field.inputValue(),
    value => value === 'Bring the long ladder.',
  );
  await ann.page.getByLabel('Sending').waitFor({state: 'detached'});
  assert.equal(await ann.text('It is raining.').count(), 1);
});

journey('a voice message is recorded, kept when it fails, sent and heard', async world => {
  const [ann, ben] = [await world.openPhone(), await world.openPhone()];
  await Promise.all([openChat(ann, 'Ann Berger'), openChat(ben, 'Ben Okafor')]);
  const heard = ben.control('Play');
  await heard.first().waitFor();
  const before = await heard.count();

  await ann.press('Voice message');
  await ann.press('Record');
  await ann.sees(/^00:0[1-9]/);
  await ann.takePicture('chat-recording');
  await ann.press('Stop');
  await ann.control('Delete recording').waitFor();
  await ann.takePicture('chat-recorded');
  await world.control.answerNext({path: '/api/chatMessage/file', method: 'POST', status: 500});
  await ann.press('Send voice message');

  // Only its bin deletes it now.
  await ann.press('Voice message, not sent yet');
  // Beside it stands the notice of the failure.
  await ann.control('Close').first().click();
  await ann.press('Voice message, not sent yet');
  await ann.press('Send voice message');
  await until(
    () => heard.count(),
    count => count > before,
  );
  await heard.last().click();
  await ben.control('Pause').waitFor();
  await ann.control('Voice message').waitFor();
});

journey('what was being said when the network went waits, also for a new sign-in', async world => {
  const {control} = world;
  const ann = await world.openPhone();
  await openChat(ann, 'Ann Berger');
  await ann.press('Voice message');
  await ann.press('Record');
  await ann.sees(/^00:0[1-9]/);
  await control.goOffline();
  await ann.control('Voice message, not sent yet').waitFor();
  await ann.takePicture('chat-recording-kept');

  await control.refuseRefresh();
  await control.expireTokens();
  await control.goOnline();
  await ann.sees('The authentication session has expired. Please, sign in again');
  await ann.press('OK');
  await control.refuseRefresh(false);
  const identityPage = await openIdentityPage(ann);
  await identityPage.getByRole('button', {name: 'Continue', exact: true}).click();
  await ann.press(/^Highroof Inspections/);
  await ann.press(new RegExp(`^${roofSurvey}`));
  await ann.press(/^Chat/);
  const heard = ann.control('Play');
  await heard.first().waitFor();
  const before = await heard.count();
  await ann.press('Voice message, not sent yet');
  await ann.press('Send voice message');
  await ann.control('Voice message').waitFor();
  await until(
    () => heard.count(),
    count => count > before,
  );
});

journey('somebody reads the chat in another language', async ({openPhone, control}) => {
  const phone = await openPhone();
  // The list comes once it is opened.
  await control.answerNext({path: '/api/chatMessage/translate/languages', status: 500});
  await openChat(phone, 'Ann Berger');
  await phone.field('Language, Original').click();
  await phone.savePicture('chat-languages');

  await phone.press('German');
  await phone.sees('[de] I found the leak.');
  // Longer texts push nothing out of sight.
  await until(
    () => phone.page.getByText('[de] Can you order the tiles?').boundingBox(),
    box => box !== null && box.y < 690,
  );
  await phone.takePicture('chat-translated');

  // One message in its own words, and back
  const message = phone.page.getByText('[de] Can you order the tiles?', {exact: true});
  await message.waitFor();
  const change = phone.page.getByRole('button', {name: 'Show original'});
  await message
    .locator('xpath=ancestor::*')
    .filter({has: change})
    .last()
    .getByRole('button')
    .click();
  await message.waitFor({state: 'detached'});

  await control.answerNext({path: '/api/chatMessage/translate', method: 'POST', status: 500});
  await phone.field('Language, German').click();
  await phone.press('French');
  await phone.sees('[fr] I found the leak.');
  await phone.press('Translate');
  await until(
    () => phone.control('Translate').count(),
    count => count === 0,
  );

  await phone.field('Language, French').click();
  await phone.press('Original');
  await phone.sees('I found the leak.');
  await phone.seesNo(/^\[fr\]/);
});
