import assert from 'node:assert/strict';
import {journey} from './harness/journey';
import type {Phone} from './harness/phone';
import {signIn} from './harness/signIn';
import {until} from './harness/until';

const choose = async (phone: Phone, question: RegExp, option: string) => {
  await phone.field(question).click();
  await phone.press(option);
};

const isReady = (phone: Phone) => phone.control('Create session').isEnabled();

journey('a new session is named by the answers of the tenant’s form', async world => {
  const phone = await world.openPhone();
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');
  await phone.press('New session');
  await phone.sees('Site');
  await phone.takePicture('creation-empty');
  assert.equal(await phone.text('Day of the visit').count(), 0);

  await phone.fill('Site', 'Harbour');
  await phone.sees('Berth');
  await phone.fill('Site', 'Harbour Lane 4');
  await phone.seesNo('Berth');
  await choose(phone, /^Kind of visit/, 'Repair');
  await choose(phone, /^Who pays/, 'Insurance');
  await phone.fill('Claim number', 'K 12');
  assert.equal(await isReady(phone), false, 'a question is left');
  await phone.press('Roof');
  await phone.press('Chimney');
  await phone.takePicture('creation-answered');
  for (const width of [320, 600]) {
    await phone.page.setViewportSize({width, height: 700});
    await phone.takePicture(`creation-${width}`);
  }

  await world.control.answerNext({path: '/api/contents/createcontent', status: 400});
  await phone.press('Create session');
  await phone.sees('Cannot create the session. Please, try later');
  await phone.takePicture('creation-refused');
  await phone.press('Create session');
  // It opens by itself.
  await phone.sees('Harbour Lane 4_Repair_Roof_Chimney_Insurance_K 12');
  await phone.press(/^More/);
  await phone.press('Settings');
  await phone.press('Edit session name');
  await phone.fill('Site', 'Mill Lane 7');
  await choose(phone, /^Kind of visit/, 'Audit');
  await phone.press('Gutter');
  await phone.press('Rename session');
  await phone.sees('Mill Lane 7_Audit_Gutter');
});

journey('over the limit an administrator is asked', async ({openPhone, control}) => {
  await control.setCreationLimit(2);
  const phone = await openPhone();
  await signIn(phone, 'Ben Okafor', 'Highroof Inspections');
  await phone.press('New session');
  await phone.press('Cancel');
  await phone.press('New session');
  await phone.press('Continue');
  await phone.fill('Site', 'Mill Lane 1');
  await choose(phone, /^Kind of visit/, 'Audit');
  await phone.press('Gutter');
  await phone.press('Create session');
  await phone.fill('Search', 'Mill Lane 1_');
  await phone.press(/^Mill Lane 1_Audit_Gutter, /);
  await phone.sees('Request to activate has been already sent.');
});

journey(
  'a refused session can be created again where no name is asked for',
  async ({openPhone, control}) => {
    const phone = await openPhone();
    await signIn(phone, 'Ann Berger', 'Odd Colour Works');
    await control.answerNext({path: '/api/contents/createcontent', status: 403});
    await phone.press('New session');
    await phone.sees('Cannot create the session. Please, try later');
    await phone.press('New session');
    await phone.sees(/^Session \d+$/);
  },
);

journey('the button in the corner of a long list shows that it creates', async world => {
  const phone = await world.openPhone();
  await signIn(phone, 'Ann Berger', 'Odd Colour Works');
  await phone.page.setViewportSize({width: 390, height: 300});
  await phone.control('New session').hover();
  await until(
    async () => {
      await phone.page.mouse.wheel(0, 300);
      return phone.control('Add session').isVisible();
    },
    isShown => isShown,
  );
  await world.control.answerNext({path: '/api/contents/createcontent', status: 400, delay: 2000});
  await phone.press('Add session');
  await phone.page.locator('[aria-label="Add session"][aria-busy="true"]').waitFor();
  await phone.savePicture('creation-in-corner');
  await phone.sees('Cannot create the session. Please, try later');
});

journey('a session whose answer was lost is found, not made twice', async ({openPhone}) => {
  const phone = await openPhone();
  await signIn(phone, 'Ann Berger', 'Odd Colour Works');
  const before = await phone.text(/^Session \d+$/).count();
  await phone.page.route('**/api/contents/createcontent', async route => {
    await route.fetch();
    await route.abort();
  });
  await phone.page.route('**/api/contents?*', route => route.abort());
  await phone.press('New session');
  await phone.sees('Cannot create the session. Please, try later');

  await phone.page.unrouteAll({behavior: 'ignoreErrors'});
  await phone.press('New session');
  await phone.press('Back');
  await phone.control('New session').waitFor();
  const count = () => phone.text(/^Session \d+$/).count();
  assert.equal(await until(count, found => found > before), before + 1);
});

journey(
  'half a name outlasts a look at a message and a lost network',
  async ({openPhone, control}) => {
    const phone = await openPhone();
    await signIn(phone, 'Ann Berger', 'Highroof Inspections');
    await until(control.devices, ([device]) => Boolean(device?.topics.length));
    await phone.press('New session');
    await phone.fill('Site', 'Harbour Lane 4');
    await choose(phone, /^Kind of visit/, 'Audit');
    const data = {Type: 'PrivateMessage', ContentId: '101', UserId: '12', ReceiverId: '11'};
    await control.push({message: {messageId: '1', data}, how: 'opened'});
    await phone.field('Type your message here...').waitFor();
    // The pages of the name slide away first.
    await until(
      () => phone.control('Back').count(),
      count => count === 1,
    );
    await phone.press('Back');
    await phone.press('Gutter');
    await control.goOffline();
    await phone.sees('Disconnected');
    await phone.press('Create session');
    await phone.sees(/^This action is not available in Offline Mode/);
    await control.goOnline();
    await phone.sees('Reconnected');
    await phone.press('Create session');
    await phone.sees('Harbour Lane 4_Audit_Gutter');
  },
);
