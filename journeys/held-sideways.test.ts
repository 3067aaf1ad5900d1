import assert from 'node:assert/strict';
import {journey} from './harness/journey';
import {signIn} from './harness/signIn';

const window = {width: 844, height: 390};
/** Where a phone that is held sideways has its notch and the system's buttons. */
const insets = {top: 24, left: 30, right: 48, bottom: 0};

journey('held sideways, no button lies under the system’s own', async ({openPhone}) => {
  const phone = await openPhone();
  const browser = await phone.context.newCDPSession(phone.page);
  await browser.send('Emulation.setSafeAreaInsetsOverride', {insets});
  await phone.page.setViewportSize(window);
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');

  const seesAllButtons = async (name: string) => {
    await phone.takePicture(`sideways-${name}`);
    const buttons = await phone.page.getByRole('button').filter({visible: true}).all();
    for (const button of buttons) {
      const box = await button.boundingBox();
      const middle = box ? box.x + box.width / 2 : window.width / 2;
      const isFree = middle > insets.left && middle < window.width - insets.right;
      assert.ok(isFree, `${name}: ${await button.getAttribute('aria-label')} is covered`);
    }
  };
  await seesAllButtons('sessions');
  await phone.press(/^Roof survey, Gable Street 4, /);
  for (const tab of ['Users', 'Checklists', 'Media', /^Chat/]) {
    await phone.press(tab);
    await seesAllButtons(String(tab).replace(/\W/g, ''));
  }
  await phone.press('Users');
  await phone.press('Invite users');
  await seesAllButtons('invite');
});
