import {journey} from './harness/journey';
import {signIn} from './harness/signIn';

journey('look', async ({openPhone}) => {
  const phone = await openPhone();
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');
  await phone.press(/^Roof survey, Gable Street 4, /);
  await phone.press(/^(More|Other tabs)/);
  await phone.savePicture('t1');
  await phone.press(/^Courses/);
  await phone.sees('Safe on the ladder');
  await phone.takePicture('t2');
  await phone.press(/Safe on the ladder/);
  await phone.sees('Mark as read');
  await phone.sees('If somebody falls');
  await phone.takePicture('t3');
  await phone.page.getByRole('dialog').getByRole('button', {name: 'Back'}).click();
  await phone.press(/Reading a roof plan/);
  await phone.sees('Mark as read');
  await phone.page.waitForTimeout(1500);
  await phone.savePicture('t4');
  await phone.page.getByRole('dialog').getByRole('button', {name: 'Back'}).click();
  await phone.press(/What do you know/);
  await phone.sees(/is unsupported/);
  await phone.takePicture('t5');
});
