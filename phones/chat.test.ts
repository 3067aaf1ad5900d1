import {until} from '../journeys/harness/until';
import {phoneJourney} from './harness/journey';

phoneJourney('a message is spoken, heard again and sent', async ({phone, control}) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.press(/^Roof survey, Gable Street 4, /);
  await phone.press(/^Chat/);
  await phone.press('Voice message');
  await phone.press('Record');
  await phone.sees(/^00:01/);
  await phone.press('Stop');
  await phone.press('Play');
  await phone.sees('Pause');
  phone.ring();
  await phone.press('Play');
  await phone.press('Send voice message');
  await until(control.calls, calls =>
    calls.some(
      ({method, path, status}) =>
        [method, path, status].join() === 'POST,/api/chatMessage/file,200',
    ),
  );
});
