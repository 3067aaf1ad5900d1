import assert from 'node:assert/strict';
import {isShown} from './harness/isShown';
import {journey} from './harness/journey';
import {openForm} from './harness/openForm';
import type {Phone} from './harness/phone';
import {codeText, showCode} from './harness/showCode';
import {signIn} from './harness/signIn';
import {until} from './harness/until';

/** Everything that answers one question, on a screen with many. */
const question = ({page}: Phone, label: string) =>
  page.getByRole('group', {name: label}).or(page.getByRole('radiogroup', {name: label}));

const pickDay = async (phone: Phone, label: string) => {
  await phone.press(new RegExp(`^${label}`));
  await phone.press(/^(Done|Set time)$/);
};

journey('an inspector answers ten questions in a row, all under the thumb', async world => {
  const phone = await world.openPhone();
  await openForm(phone, /^Gutter and drains/);
  const {height} = phone.page.viewportSize() ?? {height: 0};
  const pressLow = async (name: string | RegExp) => {
    const control = phone.control(name).first();
    await control.waitFor();
    await control.scrollIntoViewIfNeeded();
    const box = await control.boundingBox();
    assert.ok(box && box.y > height * 0.1, `"${name}" stands at the top of the screen`);
    await control.click();
  };
  const questions = [
    'Are the gutters clear?',
    'Do the joints hold?',
    'Are all brackets tight?',
    'Does water run to the downpipe?',
    'Is the leaf guard in place?',
    'Is the downpipe free?',
    'Is there rust?',
    'Is the wall behind it dry?',
    'Does the drain take the water?',
    'Should somebody come back?',
  ];
  for (const label of questions) {
    await pressLow(label);
    await pressLow('Yes');
    await pressLow('Submit');
    // It shows at once; the service hears of it in its own time.
    await phone
      .control(new RegExp(`^${label.replace('?', '\\?')}, (Not Saved|Submitted)$`))
      .waitFor();
  }
  await phone.control('Should somebody come back?, Submitted').waitFor();
  const sent = (await world.control.calls()).filter(
    ({method, path}) => method === 'POST' && path === '/api/formanswers',
  );
  assert.equal(sent.length, questions.length);
});

journey('every kind of question is answered against a photo of a folder', async world => {
  const phone = await world.openPhone();
  const ben = await world.openPhone();
  await openForm(phone, /^Roof inspection/);
  await openForm(ben, /^Roof inspection/, 'Ben Okafor');
  await phone.press('South side');
  await ben.press('South side');

  await phone.press('Condition of the tiles');
  await phone.press('Worn');
  await phone.press('Submit');
  await phone.press('What did you find?');
  await phone.press('Moss');
  await phone.takePicture('answering-a-question');
  await phone.press('Cracked tiles');
  await phone.press('Submit');
  await phone.press(/^Material/);
  await phone.field(/^Material/).click();
  const slate = await phone.control('Slate').boundingBox();
  assert.ok(slate && slate.y > 422, 'The choices stand out of the reach of the thumb');
  await phone.takePicture('answering-by-a-list');
  await phone.press('Slate');
  await phone.press('Submit');
  await phone.press('Serial number of the roof window');
  await showCode(phone);
  await phone.press('Scan a code');
  await phone.press('OK');
  await until(
    () => phone.field('Serial number of the roof window').inputValue(),
    text => text === codeText,
  );
  await phone.press('Submit');
  await phone.press('Remarks for the office');
  await phone.press('Submit');
  await phone.sees('Please, answer the question');
  await phone.press('OK');
  await phone.fill('Remarks for the office', 'Come back with a longer ladder.');
  await phone.press('Submit');
  await phone.press('Last cleaned on');
  await pickDay(phone, 'Last cleaned on');
  await phone.press('Submit');
  await phone.press('Next visit');
  await pickDay(phone, 'Next visit');
  await phone.press('Done');
  await phone.press('Submit');

  // The other one's questions change as the answers come, on this side of the roof only.
  await ben.control('Next visit, Submitted').waitFor();
  await ben.press('North side');
  await ben.control('Next visit').waitFor();
});

/** What reached the service of a form, as its own list of answers tells it. */
const answersOf = async (phone: Phone, label: string) => {
  await question(phone, label).getByRole('button', {name: 'Answers', exact: true}).click();
  await phone
    .control(/Ann Berger/)
    .first()
    .waitFor();
  const texts = await phone.control(/Ann Berger/).allInnerTexts();
  await phone.press('Back');
  return texts;
};

journey('a form with all its questions on one screen is answered together', async world => {
  const {control} = world;
  const phone = await world.openPhone();
  await openForm(phone, /^Daily safety check/);
  const submit = phone.control('Submit');
  assert.ok(await submit.isDisabled());

  // The first tick keeps those that are there, and what is typed counts before the field is left.
  await phone.press('Helmet');
  await phone.press('Harness');
  await question(phone, 'Is the ladder secured?').getByRole('radio', {name: 'No'}).click();
  await phone.fill('Anything unsafe?', 'The tarpaulin is loose.');
  // Whoever asks for a pass now would get one for other answers than the screen shows.
  await phone.press('Get Pass');
  await phone.sees('Please submit your answers first.');
  const firstAnswer = phone.page.waitForRequest(/\/api\/formanswers$/);
  await submit.click();
  // On the drawing board, as the session has one
  assert.equal((await firstAnswer).postDataJSON().PageId, 3109);
  await until(
    async () => (await control.calls()).filter(({path}) => path === '/api/formanswers').length,
    count => count === 3,
  );
  const [answer] = await answersOf(phone, 'Anything unsafe?');
  assert.match(answer, /The tarpaulin is loose/);

  // A refused answer leaves what the service has.
  const refusal = {Error: {Message: 'The checklist is closed.'}};
  const late = {status: 400, body: refusal, delay: 5000};
  await control.answerNext({path: '/api/formanswers', method: 'POST', ...late});
  const ladder = question(phone, 'Is the ladder secured?');
  await phone.fill('Anything unsafe?', '');
  await phone.field('Anything unsafe?').blur();
  await phone.sees('Please, answer the question');
  await phone.press('OK');
  await ladder.getByRole('radio', {name: 'Yes'}).click();
  await submit.click();
  // No pass for what the service doesn't know yet
  await phone.press('Get Pass');
  await phone.sees(/^Your answers are still waiting/);
  // An emptied text is no answer: the last one stands there again.
  await until(
    () => phone.field('Anything unsafe?').inputValue(),
    text => text === 'The tarpaulin is loose.',
  );
  await phone.sees("Can't save answers");
  await phone.sees('Failed to upload answers: 1');
  await phone.press('Discard');
  await phone.page.getByRole('alertdialog').getByRole('button', {name: 'Yes'}).click();
  await ladder.getByRole('radio', {name: 'No', checked: true}).waitFor();

  await phone.takePicture('answering-a-form');
  await phone.press('Get Pass');
  await phone.sees('Pass');
  await phone.page.getByRole('img', {name: 'Code of the pass'}).locator('svg').waitFor();
});

journey('a push leads to its question, and others do not lead back to it', async world => {
  const {control} = world;
  const phone = await world.openPhone();
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');
  const place = {ContentId: '101', ContentFormId: '502', ControlId: '5208'};
  const message = {messageId: 'judged', data: {Type: 'ApproveOrRejectAnswer', ...place}};
  // A phone listens a moment after it has started.
  await until(control.devices, ([device]) => Boolean(device?.topics.length));
  await control.push({message, how: 'opened'});
  const isInSight = async (label: string) => {
    const box = await question(phone, label).boundingBox();
    return box !== null && box.y > 0 && box.y < 700;
  };
  await until(() => isInSight('Work begins at'), Boolean);
  const first = 'Is the ladder secured?';
  await question(phone, first).scrollIntoViewIfNeeded();
  const change = {ContentFormId: 502, FormControlId: 5201, FormAnswerStatus: 1};
  const args = [{ContentId: 101, FormTabIds: [], ...change}];
  await control.sendEvent({name: 'onAnswerStatusUpdatedForMobile', contentId: 101, args});
  // Longer than the form needs to take its place
  await phone.page.waitForTimeout(500);
  assert.ok(await isInSight(first));
});

journey('whoever leaves with unsent answers is asked, whichever way it goes', async world => {
  const phone = await world.openPhone();
  await openForm(phone, /^Daily safety check/);
  await phone.press('Gloves');
  await phone.press('Back');
  await phone.sees('Unsubmitted checklist answers');
  await phone.press('Stay');
  await phone.press('Media');
  await phone.press('Back');
  await phone.press('Stay');
  await phone.press('Checklists');
  assert.ok(await phone.control('Gloves').isChecked());
  await phone.press('Media');
  await phone.press('Back');
  await phone.press('Leave');
  await phone.control(/^Roof survey, Gable Street 4/).waitFor();
});

journey('answers given without a network outlive a restart and arrive once', async world => {
  const {control} = world;
  const phone = await world.openPhone();
  await openForm(phone, /^Gutter and drains/);
  await phone.control('Is there rust?').waitFor();
  await control.goOffline();
  await isShown(phone, 'Offline');
  await phone.press('Is there rust?');
  await phone.press('No');
  await phone.press('Submit');
  await phone.control('Is there rust?, Not Saved').waitFor();
  await phone.press('Back');
  await phone.press(/^Daily safety check/);
  await phone.press('Boots');
  await phone.press('Submit');

  // A browser is told late that the network is gone; a phone knows it from the start.
  await phone.page.addInitScript({
    content:
      "Object.defineProperty(navigator, 'onLine', {get: () => !sessionStorage.isNetworkGone})",
  });
  await phone.page.evaluate(() => sessionStorage.setItem('isNetworkGone', 'yes'));
  await phone.page.reload();
  await phone.press(/^Roof survey, Gable Street 4/);
  await phone.press('Checklists');
  await phone.press(/^Daily safety check/);
  await phone.page.getByRole('checkbox', {name: 'Boots', checked: true}).waitFor();
  await control.goOnline();
  await phone.page.evaluate(() => {
    sessionStorage.removeItem('isNetworkGone');
    dispatchEvent(new Event('online'));
  });
  await phone.press('Sync');
  await isShown(phone, 'Online');
  await phone.press('Back');
  await phone.press(/^Gutter and drains/);
  await phone.control('Is there rust?, Submitted').waitFor();
  const sent = (await control.calls()).filter(
    ({method, path, status}) => method === 'POST' && path === '/api/formanswers' && status === 200,
  );
  assert.equal(sent.length, 2);
});

journey(
  'what explains a question shows without a network, also on the whole screen',
  async world => {
    const phone = await world.openPhone();
    await openForm(phone, /^Roof inspection/);
    await phone.press(/^What did you find\?/);
    await phone.press('Question info');
    /** The phone's own copy, and not the service's picture. */
    const copy = phone.page.locator('img[src^="blob:"]').filter({visible: true});
    await until(
      async () => {
        await phone.press('Back');
        await phone.press('Question info');
        await phone.control('Open the picture').locator('img[src]').waitFor();
        return copy.count();
      },
      count => count > 0,
    );
    await world.control.goOffline();
    await isShown(phone, 'Offline');
    await phone.press('Back');
    await phone.press('Question info');
    await copy.waitFor();
    await phone.takePicture('question-info');
    await phone.press('Open the picture');
    await phone.page.getByRole('img', {name: 'Picture'}).filter({visible: true}).waitFor();
    await phone.takePicture('question-info-whole');
  },
);

journey('a photo added to a question without a network takes the answer along', async world => {
  const {control} = world;
  const phone = await world.openPhone();
  await openForm(phone, /^Gutter and drains/);
  await phone.press('Is there rust?');
  await phone.press('No');
  await control.goOffline();
  await isShown(phone, 'Offline');
  await phone.press('Add media');
  const choosing = phone.page.waitForEvent('filechooser');
  await phone.press('Select Media');
  await (await choosing).setFiles('service/files/samples/photo.jpg');
  await phone.page.locator('img[src^="blob:"]').filter({visible: true}).first().waitFor();
  // It stands chosen in sight, though it lies behind all others.
  const chosen = phone.page
    .getByRole('radiogroup', {name: 'Pages'})
    .getByRole('radio', {checked: true});
  await until(
    async () => (await chosen.boundingBox())?.x ?? -1,
    x => x > 0 && x < 300,
  );
  await phone.takePicture('answering-on-a-new-photo');
  await phone.press('Submit');
  await phone.control('Is there rust?, Not Saved').waitFor();

  const sent = phone.page.waitForRequest(/\/api\/formanswers$/);
  const made = phone.page.waitForResponse(
    answer => answer.url().endsWith('/api/pages') && answer.request().method() === 'POST',
  );
  await control.goOnline();
  await phone.press('Sync');
  assert.equal((await sent).postDataJSON().PageId, (await (await made).json()).Id);
  await phone.control('Is there rust?, Submitted').waitFor();
});

journey('what was filled in and not submitted outlives the end of the app', async world => {
  const phone = await world.openPhone();
  const {page} = phone;
  const remarks = 'Remarks for the office';
  const reopen = async (form: RegExp) => {
    await page.reload();
    await phone.press(/^Roof survey, Gable Street 4/);
    await phone.press('Checklists');
    await phone.press(form);
  };
  const holds = (label: string, text: string) =>
    until(
      () => phone.field(label).inputValue(),
      value => value === text,
    );

  await openForm(phone, /^Roof inspection/);
  await phone.press(/^Remarks for the office/);
  const submitted = await phone.field(remarks).inputValue();
  await phone.fill(remarks, 'The ladder is too short.');
  await phone.press('Folder Main Gallery');
  const folders = page.getByRole('dialog');
  await folders.getByRole('button', {name: 'Folder South side'}).click();
  await folders.getByRole('button', {name: 'Submit'}).click();
  await phone.press('Solar panels');
  const chosen = page.getByRole('radiogroup', {name: 'Pages'}).getByRole('radio', {checked: true});
  const reopenRemarks = async () => {
    await reopen(/^Roof inspection/);
    // Another question has a photo of its own.
    await phone.press(/^Last cleaned on/);
    await chosen.waitFor();
    await phone.press('Back');
    await phone.press(/^Remarks for the office/);
    await holds(remarks, 'The ladder is too short.');
  };
  await reopenRemarks();
  await phone.control('Solar panels').and(chosen).waitFor();
  await phone.takePicture('answer-after-restart');

  // Without its photo it goes to no other one by itself.
  await phone.press('Media');
  await phone.press('Folders');
  await phone.press('Folder South side');
  await phone.press('Menu of Solar panels');
  await phone.press('Delete');
  await phone.press('Yes');
  await phone.seesNo('Solar panels');
  await reopenRemarks();
  await phone.press('Submit');
  await phone.sees(/^No page selected/);
  await phone.takePicture('answer-without-its-photo');
  await phone.press('OK');
  await phone.press('Back');
  await phone.press('Leave');
  await phone.press(/^Remarks for the office/);
  await holds(remarks, submitted);

  await reopen(/^Daily safety check/);
  await phone.press('Gloves');
  await phone.fill('Anything unsafe?', 'The tarpaulin is loose.');
  await reopen(/^Daily safety check/);
  await holds('Anything unsafe?', 'The tarpaulin is loose.');
  await page.getByRole('checkbox', {name: 'Gloves', checked: true}).waitFor();
  await phone.takePicture('answers-after-restart');
  await phone.press('Submit');
  await until(
    async () => (await world.control.calls()).filter(({path}) => path === '/api/formanswers'),
    ({length}) => length === 2,
  );
});

journey('answers wait for a photo, and go up with the one that is there', async world => {
  const {control} = world;
  const phone = await world.openPhone();
  const photos = phone.control('Menu of Ann Berger');
  const addPhoto = async () => {
    const count = await photos.count();
    await phone.press('Add media');
    const choosing = phone.page.waitForEvent('filechooser');
    await phone.press('Select Media');
    await (await choosing).setFiles('service/files/samples/photo.jpg');
    await photos.nth(count).waitFor();
  };
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');
  await phone.press(/^Balcony, Elm Row 3/);
  await phone.press('Checklists');
  await phone.press('Attach checklist');
  await phone.press('Attach Daily safety check');
  await phone.control(/^Daily safety check/).waitFor();
  await control.goOffline();
  await isShown(phone, 'Offline');
  await phone.press(/^Daily safety check/);
  for (const button of ['Gloves', 'Submit']) {
    await phone.press(button);
    await phone.sees('Please, make sure that gallery contains pages available for answering');
    await phone.press('OK');
  }

  await phone.press('Media');
  await addPhoto();
  await phone.press('Checklists');
  await phone.press('Boots');
  await phone.press('Media');
  await addPhoto();
  // The one that was there before
  await photos.first().click();
  await phone.press('Delete');
  await phone.press('Yes');
  await photos.nth(1).waitFor({state: 'detached'});
  await phone.press('Checklists');
  await phone.takePicture('answers-without-their-photo');
  await phone.press('Submit');

  const sent = phone.page.waitForRequest(/\/api\/formanswers$/);
  const made = phone.page.waitForResponse(
    answer => answer.url().endsWith('/api/pages') && answer.request().method() === 'POST',
  );
  await control.goOnline();
  await phone.press('Sync');
  assert.equal((await sent).postDataJSON().PageId, (await (await made).json()).Id);
});
