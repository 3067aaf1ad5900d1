/*
 * Four kinds of things that appear over the app are checked: short notices, push banners, and
 * messages that must be confirmed, along with the app staying usable beneath a notice. Everything
 * is set off from outside, through events and pushes sent by the control, after Ann has signed in.
 * Much depends on time and place: what closes by itself is awaited, and what must not be covered
 * is pressed at its coordinates.
 */
import assert from 'node:assert/strict';
import type {Control} from './harness/control';
import {journey} from './harness/journey';
import type {Phone} from './harness/phone';
import {signIn} from './harness/signIn';

/**
 * Events are addressed by this number, so it has to belong to the person who signs in below.
 */
const ann = 11;
const signInAnn = (phone: Phone) => signIn(phone, 'Ann Berger', 'Highroof Inspections');

/** Of a kind that leads nowhere, which the app says when the push is followed. */
const pushTo = (control: Control, title: string, how: 'foreground' | 'opened' = 'foreground') =>
  control.push({
    message: {messageId: title, title, body: 'Press to see it', data: {Type: 'Unheard-of'}},
    how,
  });

journey('at most three notices show, each closes by itself or at a press', async world => {
  const phone = await world.openPhone();
  await signInAnn(phone);
  const tell = (name: string) => world.control.sendEvent({name, args: [], userId: ann});
  const detached = phone.text('The checklist was detached');
  // This notice comes first, so it is the oldest when three more follow and must be the one that
  // gives way.
  await tell('onFormAttached');
  for (let count = 0; count < 3; count++) {
    await tell('onFormDetached');
  }
  await detached.nth(2).waitFor();
  // Four notices were sent and the third of the later kind is up, so the first has to be gone by
  // now.
  assert.equal(await phone.text('New checklist was attached.').count(), 0);
  await phone.control('Close').first().click();
  await phone.takePicture('notices');
  // One was closed by the press; the other two have to leave without any.
  await phone.seesNo('The checklist was detached');
});

journey('what lies under a notice can be pressed', async world => {
  const phone = await world.openPhone();
  await signInAnn(phone);
  await phone.press(/^Roof survey, Gable Street 4, /);
  await phone.press('Media');
  await phone.control('Add media').waitFor();
  // The place is measured before the notice comes, while nothing lies over the button.
  const back = await phone.control('Back').boundingBox();
  assert.ok(back);
  await world.control.sendEvent({name: 'onFormDetached', args: [], userId: ann});
  await phone.sees('The checklist was detached');
  // By its place: a press by name would wait until nothing covers it.
  await phone.page.mouse.click(back.x + back.width / 2, back.y + back.height / 2);
  // The limit is short, so that the press must have worked at once and not after the notice has
  // left. The line below confirms that the notice was still there.
  await phone.control('Account menu').waitFor({timeout: 2_500});
  await phone.sees('The checklist was detached');
});

journey('a push banner leads on when pressed and leaves when swiped', async world => {
  const phone = await world.openPhone();
  await signInAnn(phone);
  const banner = phone.control(/^Boiler is hot/);
  const swipe = async (travel: number) => {
    const box = await banner.boundingBox();
    assert.ok(box);
    const [x, y] = [box.x + 100, box.y + 30];
    // The pointer moves on from the spot it was pressed at, so the travel alone decides; a
    // negative one goes up.
    await phone.page.mouse.move(x, y);
    await phone.page.mouse.down();
    await phone.page.mouse.move(x, y + travel, {steps: 5});
    await phone.page.mouse.up();
  };
  // The banner has arrived when a point close to the upper edge of the screen belongs to a button.
  // Measured while still moving, its box would be out of date when the swipe starts.
  const comesToRest = () =>
    phone.page.waitForFunction(
      () => document.elementFromPoint(195, 2)?.closest('[role=button]') !== null,
    );

  await pushTo(world.control, 'Boiler is hot');
  await phone.sees('Boiler is hot');
  await comesToRest();
  await phone.page.waitForTimeout(400);
  await phone.takePicture('push-banner');
  await swipe(-20);
  // A banner that had taken the swipe for a dismissal would be gone after this pause, so seeing it
  // afterwards means something.
  await phone.page.waitForTimeout(400);
  await phone.sees('Boiler is hot');
  // One pixel more than before: 20 upwards leaves the banner in place, 21 sends it away.
  await swipe(-21);
  await phone.seesNo('Boiler is hot');

  await pushTo(world.control, 'Boiler is hot again');
  await phone.press(/^Boiler is hot again/);
  await phone.sees(/^This action is not supported/);
  // Following a push also takes its banner away, without waiting for it to close by itself.
  assert.equal(await phone.text('Boiler is hot again').count(), 0);
  await phone.press('OK');

  // Over a page, too.
  await phone.press('New session');
  await phone.sees('Site');
  await pushTo(world.control, 'Boiler is cold');
  await phone.press(/^Boiler is cold/);
  await phone.sees(/^This action is not supported/);
  await phone.press('OK');

  await pushTo(world.control, 'Pressed in the list of the phone', 'opened');
  await phone.sees(/^This action is not supported/);
});

journey('a message of the service stays until it is confirmed', async ({openPhone, control}) => {
  const phone = await openPhone();
  await signInAnn(phone);
  const tell = (infoMessage: string, userId = ann) =>
    control.sendEvent({name: 'onShowInfoMessage', args: [{infoMessage, userId}], userId: ann});
  // The event goes to Ann, but the message inside names user 12, so her phone has to pass over it.
  await tell('For Ben only', 12);
  await tell('Call +49 30 1234567 before noon');
  await tell('Call +49 30 1234567 before noon');
  await tell('Read https://status.example/today');
  // This link belongs to the message sent last. Once it shows, the earlier ones have had their
  // turn and can be counted.
  await phone.control('https://status.example/today').waitFor();
  // The same text was sent twice but may be listed once; its phone number has become something to
  // press.
  assert.equal(await phone.control('+49 30 1234567').count(), 1);
  await phone.seesNo('For Ben only');
  await phone.takePicture('info-message');

  await control.sendEvent({name: 'onAccountDeleted', args: [], userId: ann});
  await phone.control("Let's go").waitFor();
  await phone.takePicture('info-message-signed-out');
  await phone.press('OK');
  // A trial checks that the button could be clicked, with nothing lying over it, but doesn't
  // click.
  await phone.page.getByRole('button', {name: "Let's go"}).click({trial: true});
  // A single 'OK' has to confirm the whole collection of messages, with no further one waiting
  // behind it.
  await phone.seesNo('OK');
});
