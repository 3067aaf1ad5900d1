import {journey} from './harness/journey';
import {signIn} from './harness/signIn';

const gable = 'Roof survey, Gable Street 4';
const solar = 'Solar panels, Ridge Road 12';

journey('a session opens with its tabs, closes, and another one opens', async ({openPhone}) => {
  const phone = await openPhone();
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');
  await phone.press(new RegExp(`^${gable}`));
  for (const tab of ['Users', 'Tracking', 'Media', 'Chat']) {
    await phone.press(tab);
    await phone.sees(gable);
  }
  await phone.press('More');
  await phone.press('Settings');
  await phone.press('Back');
  await phone.press(new RegExp(`^${solar}`));
  await phone.press('Media');
  await phone.sees(solar);
});
