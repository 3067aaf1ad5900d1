/*
 * Puts the list of sessions through changes made elsewhere, a lost network and refusals by the
 * service. Where two people take part, one acts and the other's list is waited on without a
 * reload, so the change has to arrive by itself. The website is no second page but a signed-in
 * caller that posts straight to the service. Refusals are set up with answerNext before the press
 * that provokes them, and the entry must be back afterwards.
 */
import assert from 'node:assert/strict';
import {signedInCaller} from '../service/testing/caller';
import {journey} from './harness/journey';
import type {Phone} from './harness/phone';
import {signIn} from './harness/signIn';

const gable = 'Roof survey, Gable Street 4';
const solar = 'Solar panels, Ridge Road 12';

/** A browser elsewhere, in which people can do what the phone doesn't offer yet. */
const openWebsite = async ({page}: Phone, accountId: number) => {
  // The origin is read from the address the phone shows at this moment, so the phone must have the
  // app open before this is called.
  const call = await signedInCaller(new URL(page.url()).origin, accountId, 'highroof');
  return async (path: string, body?: object) => {
    const {status, text} = await call(path, {method: 'POST', body});
    // A post that failed unnoticed would look like a list that doesn't update, so it ends the
    // journey here, with the response text as the message.
    assert.equal(status, 200, text);
  };
};

const choose = async (phone: Phone, session: string, entry: 'Delete' | 'Leave') => {
  await phone.press(`Menu of ${session}`);
  await phone.press(entry);
  await phone.press('Yes');
};

journey('what happens to sessions elsewhere shows at once', async ({openPhone}) => {
  const [ann, ben] = [await openPhone(), await openPhone()];
  await signIn(ann, 'Ann Berger', 'Highroof Inspections');
  await signIn(ben, 'Ben Okafor', 'Highroof Inspections');
  await ben.sees(gable);
  await choose(ann, gable, 'Delete');
  await ben.seesNo(gable);

  // The name of an entry carries the number of people. Waiting for "2 people" fixes the starting
  // point, so that "1 person" below can only come from Ann's leaving.
  await ben.control(`${solar}, Ben Okafor, 2 people`).waitFor();
  const annsWebsite = await openWebsite(ann, 11);
  await annsWebsite('/api/contents/102/leave');
  await ann.seesNo(solar);
  await ben.control(`${solar}, Ben Okafor, 1 person`).waitFor();

  const bensWebsite = await openWebsite(ben, 12);
  const renaming = {contentId: 112, description: 'Church tower, second visit'};
  await bensWebsite('/api/contents/updatecontentname', renaming);
  await ann.sees(renaming.description);
  // A list that had jumped down would have pushed "Folders" above the upper edge, where y is
  // negative. boundingBox gives null for a control that isn't visible, and that fails too.
  const folders = await ann.control('Folders').boundingBox();
  assert.ok(folders && folders.y > 0, 'The list must stay where it was');
  await ann.press('Folders');
  await ann.press('Folder North district');
  // Ann has the folder open before the session is created, so the entry has to turn up in a list
  // that is already on show.
  await bensWebsite('/api/contents/createcontent', {Description: 'Gate house', FolderId: 601});
  await ann.sees('Gate house');
});

journey('the same list stays readable without a network, also after a restart', async world => {
  const phone = await world.openPhone();
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');
  await phone.sees(gable);
  // Entries are recognised by how their names end: ", 2 people" and ", 1 person" match, a name
  // that ends in ", expired" doesn't.
  const entries = phone.control(/, \d+ (people|person)$/);
  const listNames = () =>
    entries.evaluateAll(shown => shown.map(entry => entry.getAttribute('aria-label')));
  const listed = await listNames();
  // Without this bound two empty lists would pass as equal below.
  assert.ok(listed.length > 5);
  await world.control.goOffline();
  // The reload comes after the network has gone, so the names can only come from what the phone
  // has kept.
  await phone.page.reload();
  await phone.sees(gable);
  assert.deepEqual(await listNames(), listed);

  const initials = phone.control(new RegExp(`^${gable}`)).getByText('AB', {exact: true});
  // The initials must have been there before the network returns. Waiting for "hidden" also
  // succeeds for something that was never shown.
  await initials.waitFor();
  await world.control.goOnline();
  // Its picture takes their place.
  await initials.waitFor({state: 'hidden'});
});

journey('a session that the service keeps comes back with the reason', async world => {
  const phone = await world.openPhone();
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');
  // The parameter is capitalised because the shorthand makes its name the key in the body, {Error:
  // {Message: ...}}.
  const refuse = (path: string, Message: string) =>
    world.control.answerNext({path, status: 409, body: {Error: {Message}}});
  await refuse('/api/contents/101', 'The session is being exported.');
  await choose(phone, gable, 'Delete');
  await phone.sees('The session is being exported.');
  await phone.sees(gable);
  await refuse('/api/contents/102/leave', 'You are in its call.');
  await choose(phone, solar, 'Leave');
  await phone.sees('You are in its call.');
  await phone.sees(solar);
});

journey(
  'a session that has run out is activated from the list; a refusal says why',
  async world => {
    const phone = await world.openPhone();
    await signIn(phone, 'Ann Berger', 'Highroof Inspections');
    await phone.fill('Search', 'run out once');
    const Message = 'The tenant has no sessions left.';
    // The delay of a second keeps the request open long enough for "reactivating" to be seen on
    // the entry.
    await world.control.answerNext({
      path: '/api/contents/activate',
      status: 409,
      body: {Error: {Message}},
      delay: 1000,
    });
    // One refusal is set up for two rounds. The first gets the 409, after which the entry must
    // read "expired" again, or the second round couldn't press it. The second gets the service's
    // own answer and ends in "1 person".
    for (const answer of ['refused', 'activated']) {
      await phone.press('Boiler, run out once, Ann Berger, expired');
      await phone.sees('The time has expired.');
      await phone.press('Continue');
      if (answer === 'refused') {
        await phone.control('Boiler, run out once, Ann Berger, reactivating').waitFor();
        await phone.sees(Message);
      }
    }
    await phone.control('Boiler, run out once, Ann Berger, 1 person').waitFor();
  },
);
