import {phoneJourney} from './harness/journey';

const gable = 'Roof survey, Gable Street 4';

phoneJourney(
  'a session goes into a folder; an administrator gives another to a colleague',
  async ({phone}) => {
    await phone.signIn('Ann Berger', 'Highroof Inspections');
    await phone.press('Create folder');
    await phone.fill('New folder name', 'Spring');
    await phone.press('Submit');
    await phone.press(`Menu of ${gable}`);
    await phone.press('Move To');
    await phone.press('Folder Old town');
    await phone.press('Submit');
    await phone.seesNo(gable);
    await phone.press('Folder Old town');
    await phone.sees(gable);

    await phone.press('Menu');
    await phone.press('All Inspections');
    await phone.fill('Enter title, email or user name', 'gutter');
    await phone.press(/^Gutter, Gable Street 2/);
    await phone.press('Switch Owner');
    await phone.fill('Search name or email', 'ben');
    await phone.press('Make an Owner Ben Okafor');
    await phone.press('Enter');
    await phone.press('Media');
  },
);
