import assert from 'node:assert/strict';
import {until} from '../journeys/harness/until';
import {phoneJourney} from './harness/journey';
import type {Phone} from './harness/phone';

const openChat = async (phone: Phone) => {
  await phone.press(/^Roof survey, Gable Street 4, /);
  await phone.press(/^Chat/);
};

phoneJourney('a message is spoken, heard again and sent', async ({phone, control}) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await openChat(phone);
  await phone.press('Voice message');
  await phone.press('Record');
  await phone.sees(/^00:01/);
  assert.deepEqual([...phone.device.awakeFor], ['sound']);
  await phone.press('Stop');
  await phone.press('Play');
  await phone.ring();
  await phone.seesNo('Pause');
  await phone.press('Play');

  // The phone ends the app before the message has left it.
  const path = '/api/chatMessage/file';
  await control.answerNext({path, method: 'POST', status: 500, delay: 60_000});
  await phone.press('Send voice message');
  await phone.sees('Sending');
  await phone.restart();
  await openChat(phone);
  await phone.press('Voice message, not sent yet');
  await phone.press('Send voice message');
  await until(
    async () => phone.device.awakeFor.size,
    count => count === 0,
  );
  await until(control.calls, calls =>
    calls.some(call => [call.method, call.path, call.status].join() === `POST,${path},200`),
  );
});
