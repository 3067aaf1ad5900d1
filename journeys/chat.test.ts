import {journey} from './harness/journey';
import {roofSurvey} from './harness/openMedia';
import type {Phone} from './harness/phone';
import {signIn} from './harness/signIn';

const openChat = async (phone: Phone, person: string) => {
  await signIn(phone, person, 'Highroof Inspections');
  await phone.press(new RegExp(`^${roofSurvey}`));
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
    await ann.savePicture('chat-everyone');

    // Thirty messages are more than the first page holds.
    await ann.press('Ben Okafor, 30 unread');
    await ann.sees('Unread Messages');
    await ann.savePicture('chat-private');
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
  },
);
