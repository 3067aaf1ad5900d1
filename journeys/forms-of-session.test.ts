import assert from 'node:assert/strict';
import {journey} from './harness/journey';
import type {Phone} from './harness/phone';
import {signIn} from './harness/signIn';

const gable = 'Roof survey, Gable Street 4';

const openForms = async (phone: Phone, name: string) => {
  await signIn(phone, name, 'Highroof Inspections');
  await phone.press(new RegExp(`^${gable}`));
  await phone.press('Checklists');
};

journey('a form that one attaches and detaches comes and goes for the other', async world => {
  const ann = await world.openPhone();
  const ben = await world.openPhone();
  await openForms(ann, 'Ann Berger');
  await openForms(ben, 'Ben Okafor');

  await ann.press('Attach checklist');
  await ann.sees('Damage report');
  // What the session has already isn't offered.
  await ann.seesNo('Roof inspection');
  await ann.fill('Search', '  HANDOVER ');
  // The second press of a double one opens nothing in the list that it leads back to.
  await ann.control('Attach Handover to the owner').dblclick();
  await ann.sees('Handover to the owner');
  await ben.sees('Handover to the owner');
  await ann.control('Attach checklist').waitFor();

  await ben.press('Menu of Handover to the owner');
  await ben.press('Detach');
  await ben.press('Yes');
  await ben.seesNo('Handover to the owner');
  await ann.seesNo('Handover to the owner');
});

journey(
  'a refused attachment and a list that did not load say so',
  async ({openPhone, control}) => {
    const phone = await openPhone();
    await openForms(phone, 'Ann Berger');
    await control.answerNext({path: '/api/forms', status: 500});
    await phone.press('Attach checklist');
    await phone.sees("Can't load checklists. Please try later.");
    await phone.press('Retry');
    await phone.press('Folders');
    await phone.press('Folder Electrics');
    await control.answerNext({path: '/api/contentform/attachformtocontent', status: 500});
    await phone.press('Attach Solar inverter');
    await phone.sees("Can't attach checklist");
  },
);

journey('an answer asks for a further form, and new photos are counted', async world => {
  const ann = await world.openPhone();
  const ben = await world.openPhone();
  await openForms(ann, 'Ann Berger');
  await openForms(ben, 'Ben Okafor');
  await ben.press(/^Roof inspection/);
  await ben.press(/^Condition of the tiles/);
  await ben.press('Damaged');
  await ben.press('Submit');
  await ann.sees('Damage report');

  await ann.press(/^Roof inspection/);
  await ann.sees('Total per session: 7 out of 5');
  await ben.press('Media');
  await ben.press('Add media');
  const choosing = ben.page.waitForEvent('filechooser');
  await ben.press('Select Media');
  await (await choosing).setFiles('service/files/samples/photo.jpg');
  await ann.sees('Total per session: 9 out of 5');
});

journey('a form that a reviewer looks at stays attached', async ({openPhone}) => {
  const phone = await openPhone();
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');
  await phone.press(/^Solar panels, Ridge Road 12/);
  await phone.press('Checklists');
  await phone.press('Menu of Chimney');
  assert.ok(await phone.control('Detach').isDisabled());
  await phone.page.keyboard.press('Escape');
  await phone.press('Menu of Daily safety check');
  assert.ok(await phone.control('Detach').isEnabled());
  assert.equal(await phone.control('Submit For Review').count(), 0);
});
