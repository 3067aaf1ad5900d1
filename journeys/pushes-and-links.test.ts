/*
 * Sends pushes and links to the app and checks where they lead: into a session, to a refusal that
 * says why, or nowhere before the user may enter. The journeys wait until the phone listens to the
 * expected topics, then deliver a push as opened, as starting the app or as answered. A table of
 * pushes is run through twice, online and offline, and ends in a different result each time.
 * Shared helpers bring the app back to where it was, so that the entries don't disturb one
 * another.
 */
import assert from 'node:assert/strict';
import {isDeepStrictEqual} from 'node:util';
import type {Control} from './harness/control';
import {journey} from './harness/journey';
import type {Phone} from './harness/phone';
import {openIdentityPage, signIn} from './harness/signIn';
import {until} from './harness/until';

const signInAnn = (phone: Phone) => signIn(phone, 'Ann Berger', 'Highroof Inspections');

/**
 * The first topic is the e-mail address in base64 without its padding: 22 characters give 32, of
 * which the last two are "=" and go. The second is the user's number.
 */
const annsTopics = [btoa('ann.berger@example.com').replace(/=+$/, ''), '11'];

/** A phone listens a moment after it has started. */
const topicsAre = (control: Control, topics: string[]) =>
  until(
    async () => (await control.devices())[0]?.topics,
    present => isDeepStrictEqual(present, topics),
  );

/**
 * The tenant named here is not the one Ann signs in to, and that is what brings the refusal below.
 */
const invitationElsewhere = {
  messageId: '1',
  title: 'Invitation',
  data: {Type: 'Invite', InviteId: '501', TenantSubdomain: 'harbourcare'},
};
const refusal =
  'You are currently logged in to a highroof tenant. To access harbourcare please switch tenant.';

journey('pushes reach the phone only while their user is signed in', async world => {
  const phone = await world.openPhone();
  await signInAnn(phone);
  await topicsAre(world.control, annsTopics);
  await phone.press('Menu');
  await phone.press('Log out');
  await phone.control("Let's go").waitFor();
  // After logging out the list has to be empty, not just shorter, or pushes for Ann would still
  // reach the phone.
  await topicsAre(world.control, []);
});

journey('a pressed push is followed, also when it starts the app', async world => {
  const phone = await world.openPhone();
  await signInAnn(phone);
  await topicsAre(world.control, annsTopics);
  // The same push meets a running app first and then starts it. "OK" closes the refusal each time,
  // so the second round can't be satisfied by the first one's text.
  for (const how of ['opened', 'started'] as const) {
    await world.control.push({topic: '11', message: invitationElsewhere, how});
    await phone.sees(refusal);
    await phone.press('OK');
  }
});

/** A tab of the open session. */
const sessionTab = 'Media';
/**
 * The two refusals behave differently: the alert stays until "OK" is pressed, the notice goes by
 * itself. isRefused tells them apart by this text.
 */
const refusedInAlert = 'Link is not available';
const refusedInNotice = "The session isn't available in offline mode";
const question = {ContentId: '103', ContentFormId: '1', ControlId: '8'};

/**
 * With "refusal" a push stays outside the session even online. Otherwise it leads in, and "notice"
 * is what is said there in addition. "offline" is the text expected for the same push without a
 * network.
 */
const pushes: {data: Record<string, string>; notice?: string; refusal?: string; offline: string}[] =
  [
    {data: {Type: 'Call', SessionId: '103'}, offline: refusedInAlert},
    {data: {Type: 'MissedCall', SessionId: '103'}, offline: refusedInAlert},
    {data: {Type: 'IncomingCall', ContentId: '103', CallUUID: 'a'}, offline: refusedInAlert},
    {
      data: {Type: 'ReviewStatus', ContentId: '103', Subdomain: 'highroof'},
      offline: refusedInAlert,
    },
    {
      data: {Type: 'ApproveOrRejectAnswer', ...question},
      notice: "Can't find checklist in session",
      offline: refusedInAlert,
    },
    {
      data: {Type: 'Reminder', NotificationId: '7', ...question},
      notice: "Can't find checklist in session",
      offline: refusedInAlert,
    },
    {
      data: {Type: 'PrivateMessage', ContentId: '103', UserId: '12', TopicType: '1'},
      offline: refusedInNotice,
    },
    {
      // Somebody else's.
      data: {Type: 'Invite', InviteId: '501', TenantSubdomain: 'highroof'},
      refusal: 'Accept session failed',
      offline: refusedInNotice,
    },
    {data: {Type: 'TrainingMaterialReminder', ContentId: '103'}, offline: refusedInNotice},
  ];

journey('each push and link leads on, or says why not', async ({openPhone, control}) => {
  const phone = await openPhone();
  await signInAnn(phone);
  await topicsAre(control, annsTopics);
  // A push that came before the network went can still be pressed.
  const press = (data: Record<string, string>) =>
    control.push({message: {messageId: data.Type, data}, how: 'opened'});
  // Resolves the link against the page's address, so the table-like calls below need only a path.
  const open = (link: string) => control.openLink(new URL(link, phone.page.url()).href);
  // Ends where it began, with "Account menu" in front, so that the next push starts from the same
  // place.
  const leadsIntoSession = async (notice?: string) => {
    await phone.control(sessionTab).waitFor();
    if (notice) {
      await phone.sees(notice);
    }
    await control.pressBack();
    await phone.control('Account menu').waitFor();
  };
  const isRefused = async (reason: string) => {
    await phone.sees(reason);
    if (reason !== refusedInNotice) {
      await phone.press('OK');
    }
    // Waits for the text to go. Neighbouring entries share the same reason, and a leftover would
    // pass for the next one's answer.
    await phone.seesNo(reason);
  };

  for (const {data, notice, refusal} of pushes) {
    await press(data);
    if (refusal) {
      await phone.sees(refusal);
      await phone.control('Account menu').waitFor();
    } else {
      await leadsIntoSession(notice);
    }
  }
  // A link to the bare start has nothing to open. The link after it must work as if this one had
  // not come.
  await open('/');
  await open('/whiteboard/plugin?sessionId=103&subdomain=highroof');
  await leadsIntoSession();
  // A known session number isn't enough: the path has to be a supported one too.
  await open('/somewhere?sessionId=103');
  await isRefused('This action is not supported');

  await control.goOffline();
  // The app has to have noticed the loss before the pushes come, or the first of them might still
  // be treated as online.
  await phone.sees('Disconnected');
  for (const {data, offline} of pushes) {
    await press(data);
    await isRefused(offline);
  }
  await open('/whiteboard/plugin?sessionId=103');
  await isRefused(refusedInAlert);
});

journey('a call taken on the call screen starts the app in its session', async world => {
  const phone = await world.openPhone();
  await signInAnn(phone);
  await topicsAre(world.control, annsTopics);
  const data = {Type: 'IncomingCall', ContentId: '103', CallUUID: 'a'};
  // Answering differs from pressing a push: it takes the user straight into the session, without a
  // further press in the app.
  await world.control.push({topic: '11', message: {messageId: '1', data}, how: 'answered'});
  await phone.control(sessionTab).waitFor();
});

journey('a push waits for the sign-in and for the policies to accept', async world => {
  const phone = await world.openPhone();
  // An empty list, unlike none, means that the phone is listening already. Nobody is signed in, so
  // the push below goes out without a topic.
  await topicsAre(world.control, []);
  const data = {Type: 'Call', SessionId: '201'};
  await world.control.push({message: {messageId: '1', data}, how: 'started'});
  const identityPage = await openIdentityPage(phone);
  await identityPage.getByRole('button', {name: /^Tuan/}).click();
  await phone.press(/^Harbour Home Care/);
  await phone.sees('Care and privacy');
  // Counts at once, which is sound because the policy is already seen on the screen. The push must
  // be kept until "Accept" and then followed without being sent again.
  assert.equal(await phone.control(sessionTab).count(), 0);
  await phone.press('Accept');
  await phone.control(sessionTab).waitFor();
});
