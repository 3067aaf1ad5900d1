import assert from 'node:assert/strict';
import type {Control} from './harness/control';
import {journey} from './harness/journey';
import type {Phone} from './harness/phone';
import {signIn} from './harness/signIn';
import {until} from './harness/until';

const openFeed = async (phone: Phone, person: string) => {
  await signIn(phone, person, 'Highroof Inspections');
  await phone.press('Menu');
  await phone.press(/^Notifications/);
  await phone.sees('Today');
};

/** Out of the session, to the feed that it was opened from. A question lies above the list of forms. */
const goBackToFeed = async (phone: Phone, control: Control, isQuestion: boolean) => {
  if (isQuestion) {
    await control.pressBack();
    await phone.sees('Skylights');
  }
  await control.pressBack();
  await phone.control('Filter').waitFor();
};

const act = async (phone: Phone, notification: string, action: string) => {
  await phone.press(`Menu of ${notification}`);
  await phone.press(action);
};

const message = 'Ben Okafor wrote to everybody in "Roof survey, Gable Street 4"';
const help = 'Gus Lindqvist asks for help in "Chimney crack, Mill Lane 7"';
const approved = 'Your answer to "Condition of the tiles" was approved';
const rejected = 'Your answer to "Condition of the tiles" was rejected';
const reminder = 'Please answer "Is the ladder secured?"';
const privateMessage = 'Ben Okafor wrote to you';

journey('a notification leads to what it is about, and is then done with', async world => {
  const phone = await world.openPhone();
  const {control} = world;
  await openFeed(phone, 'Ann Berger');
  await phone.takePicture('notifications');

  const leadsTo = async (notification: string, place: string | RegExp, isQuestion = false) => {
    await phone.press(new RegExp(`^${notification.replace(/[?]/g, '\\?')}`));
    await phone.sees(place);
    await phone.savePicture(`lead ${notification}`);
    await goBackToFeed(phone, control, isQuestion);
    await phone.seesNo(notification);
  };
  await leadsTo(message, 'Can you order the tiles?');
  await leadsTo(help, 'Chimney crack, Mill Lane 7');
  await leadsTo(approved, 'Condition of the tiles', true);
  await leadsTo(rejected, 'Condition of the tiles', true);
  await leadsTo(reminder, 'Is the ladder secured?', true);
  await leadsTo(privateMessage, /Done. Is the angle right/);
});
