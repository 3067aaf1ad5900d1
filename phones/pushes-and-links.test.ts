import assert from 'node:assert/strict';
import {setTimeout as pause} from 'node:timers/promises';
import {phoneJourney} from './harness/journey';

const invitation = {
  title: 'Invitation',
  data: {Type: 'Invite', InviteId: '501', TenantSubdomain: 'harbourcare'},
};
const refusal =
  'You are currently logged in to a highroof tenant. To access harbourcare please switch tenant.';

phoneJourney('a push is followed, wherever the app is', async ({phone}) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  assert.deepEqual([...phone.device.topics], ['YW5uLmJlcmdlckBleGFtcGxlLmNvbQ', '11']);

  phone.receivePush(invitation);
  await phone.press(/^Invitation/);
  await phone.sees(refusal);
  await phone.press('OK');

  phone.leaveApp();
  phone.receivePush(invitation);
  phone.pressNotice('Invitation');
  await phone.sees(refusal);
  await phone.press('OK');

  await phone.endApp();
  phone.receivePush(invitation);
  phone.pressNotice('Invitation');
  await phone.sees(refusal);
  await phone.press('OK');
});

phoneJourney('a push about a question that is gone leads to the checklists', async ({phone}) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.endApp();
  const place = {ContentId: '101', ContentFormId: '501', ControlId: '9999'};
  phone.receivePush({title: 'Approved', data: {Type: 'ApproveOrRejectAnswer', ...place}});
  phone.pressNotice('Approved');
  await phone.press(/^Gutter and drains/);
});

phoneJourney('a link opens its session', async ({phone}) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  const link =
    'https://highroof.quillora.example/whiteboard/plugin?sessionId=103&subdomain=highroof';
  phone.openLink(link);
  await phone.sees('Enable map');
  await phone.press('Back');
  await phone.sees('Account menu');
  await phone.endApp();
  phone.openLink(link);
  await phone.sees('Enable map');
  // A silent push has started the app, unseen.
  await phone.endApp();
  phone.receivePush({data: {Type: 'Refresh'}});
  await pause(500);
  phone.openLink(link);
  await phone.sees('Enable map');
});

phoneJourney(
  'an invitation that is tapped again while its sign-in page is open signs in',
  async ({phone}) => {
    const link =
      'https://highroof.quillora.example/session/join?token=welcome-ben&subdomain=highroof';
    await phone.sees("Let's go");
    const {browse} = phone.device;
    const isPageOpen = new Promise<void>(resolve => {
      phone.device.browse = () => {
        phone.device.browse = browse;
        resolve();
        return new Promise(() => undefined);
      };
    });
    phone.openLink(link);
    await isPageOpen;
    // Android closes the page when the link brings the app to the front.
    phone.openLink(link);
    await phone.sees('Media');
  },
  ['android'],
);

phoneJourney('a silent push to a closed app signs nobody in', async ({phone, control}) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.endApp();
  const {length} = await control.calls();
  phone.receivePush({data: {Type: 'Refresh'}});
  await pause(1000);
  assert.equal((await control.calls()).length, length);
  phone.openApp();
  await phone.sees('Account menu');
});
