import {signedInCaller} from '../service/testing/caller';
import {journey} from './harness/journey';
import type {Phone} from './harness/phone';
import {signIn} from './harness/signIn';

const gable = 'Roof survey, Gable Street 4';
const solar = 'Solar panels, Ridge Road 12';
const chimney = 'Chimney crack, Mill Lane 7';
const notOffline = "The session isn't available in offline mode";

const signInAnn = (phone: Phone) => signIn(phone, 'Ann Berger', 'Highroof Inspections');
const open = async (phone: Phone, session: string) => {
  await phone.press(new RegExp(`^${session}, `));
  await isIn(phone, session);
};
/** The list names the session too, but has no tabs. */
const isIn = async (phone: Phone, session: string) => {
  await phone.control('Media').waitFor();
  await phone.sees(session);
};
const isOutside = (phone: Phone) => phone.control('Account menu').waitFor();

journey('an inspector looks at each tab of a session, and then at another one', async world => {
  const phone = await world.openPhone();
  await signInAnn(phone);
  await open(phone, gable);
  for (const tab of ['Tracking', 'Users', 'Checklists', 'Media', /^Chat/]) {
    await phone.press(tab);
    await phone.sees(gable);
  }
  await phone.press(/^More/);
  await phone.press('Metadata');
  await world.control.answerNext({path: '/api/contentMetadata/101/702', status: 500});
  await phone.press('Sensors');
  await phone.sees("Can't get metadata");
  // What didn't come is there when the user comes back.
  await phone.press('Media');
  await phone.press(/^More/);
  await phone.press('Metadata');
  await phone.sees('Sensor 1');
  await phone.press(/^More/);
  await phone.press('Settings');
  await phone.sees('Mute chat notifications');
  await world.control.pressBack();
  await isOutside(phone);
  await open(phone, solar);
});

journey('without a network the last session opens again after a restart, no other', async world => {
  const phone = await world.openPhone();
  await signInAnn(phone);
  await open(phone, solar);
  await phone.press('Back');
  await open(phone, gable);
  await world.control.goOffline();
  await phone.page.reload();
  await phone.press(new RegExp(`^${solar}, `));
  await phone.sees(notOffline);
  await open(phone, gable);
  await phone.press('Back');
  await isOutside(phone);
});

journey('a push and a link lead into their session from within another one', async world => {
  const phone = await world.openPhone();
  await signInAnn(phone);
  await open(phone, gable);
  const push = (SessionId: string) => {
    const message = {messageId: SessionId, data: {Type: 'Call', SessionId}};
    return world.control.push({message, how: 'opened'});
  };
  await push('102');
  await phone.press('Yes');
  await isIn(phone, solar);
  const link = '/whiteboard/plugin?sessionId=103&subdomain=highroof';
  await world.control.openLink(new URL(link, phone.page.url()).href);
  await phone.press('Yes');
  await isIn(phone, chimney);
  await phone.press('Back');

  // While one opens, the next push is as good as the press on another session.
  const late = {path: '/api/contents/getpartialcontent/101', status: 0, delay: 8_000};
  await world.control.answerNext(late);
  await phone.press(new RegExp(`^${gable}, `));
  await phone.control('Account menu').waitFor({state: 'hidden'});
  await push('102');
  await isIn(phone, solar);
});

journey('a network that comes and goes never leaves anybody waiting', async world => {
  const phone = await world.openPhone();
  await signInAnn(phone);
  const {control} = world;

  // While it opens: the answers are on their way and don't arrive.
  await control.answerNext({path: '/api/pages/bycontent', status: 0, delay: 5_000});
  await phone.press(new RegExp(`^${gable}, `));
  await phone.control('Account menu').waitFor({state: 'hidden'});
  await control.goOffline();
  await isOutside(phone);
  await control.forgetAnswers();
  await control.goOnline();
  await phone.control('Account menu').waitFor();
  await phone.page.getByRole('img', {name: 'Online'}).filter({visible: true}).waitFor();

  // For a while in between, and for this phone alone: what others did is there afterwards.
  await open(phone, gable);
  await phone.context.setOffline(true);
  await phone.sees('Disconnected');
  const call = await signedInCaller(new URL(phone.page.url()).origin, 11, 'highroof');
  const renaming = {contentId: 101, description: 'Roof survey, second visit'};
  await call('/api/contents/updatecontentname', {method: 'POST', body: renaming});
  await phone.context.setOffline(false);
  await phone.sees(renaming.description);

  // While it closes.
  await control.goOffline();
  await phone.press('Back');
  await isOutside(phone);
});

journey(
  'who is removed from a session comes out; a colleague is asked into its call',
  async world => {
    const [ann, gus] = [await world.openPhone(), await world.openPhone()];
    await gus.context.grantPermissions(['microphone']);
    await signInAnn(ann);
    await signIn(gus, 'Gus Lindqvist', 'Highroof Inspections');
    await open(ann, chimney);
    await open(gus, chimney);
    // Also while he looks at a photo.
    await gus.press('Media');
    await gus.press(/^Crack, /);
    await gus.control('Close page').waitFor();

    const question = /^This room is in presentation mode/;
    await world.control.setPresentation(103, 11);
    await gus.sees(question);
    await world.control.setPresentation(103, null);
    // The session ends with its call for whoever isn't in it.
    await isOutside(gus);
    await isOutside(ann);

    await open(ann, chimney);
    await open(gus, chimney);
    await world.control.removeFromSession(103, 15);
    await Promise.all([ann.sees('User has left'), isOutside(gus)]);
    await isIn(ann, chimney);
  },
);
