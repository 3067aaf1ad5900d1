/*
 * The list is switched between the main media and the trash, and things are restored or deleted
 * for good there. Failures are prepared before the step they shall hit, and the same thing is then
 * tried again to show that it stayed in the trash. The last part returns to the main list to find
 * the restored folder with its page.
 */
import {journey} from './harness/journey';
import {openMedia} from './harness/openMedia';
import type {Phone} from './harness/phone';

const show = async (phone: Phone, shown: 'Main' | 'Trash') => {
  // The button that opens the menu bears the name of the list shown now, so the one that isn't
  // wanted is pressed. This works only while the other list is showing.
  const other = shown === 'Main' ? 'Trash' : 'Main';
  await phone.press(other);
  await phone.page.getByRole('menuitem', {name: shown, exact: true}).click();
};

/**
 * Fits only entries that ask for a confirmation, as 'Yes' is pressed in every case.
 */
const choose = async (phone: Phone, thing: string, entry: string) => {
  await phone.press(`Menu of ${thing}`);
  await phone.press(entry);
  await phone.press('Yes');
};

journey(
  'pages and folders come back from the trash, or go for good',
  async ({openPhone, control}) => {
    const phone = await openPhone();
    await openMedia(phone, 'Ann Berger');
    await control.answerNext({path: '/api/pages/101/deleted', status: 0});
    await show(phone, 'Trash');
    await phone.sees("The trash couldn't be loaded. It needs a network.");
    await phone.takePicture('media-trash-unavailable');
    // Leaving the trash and coming back makes the app ask for it again, this time with no failure
    // prepared.
    await show(phone, 'Main');
    await phone.sees('Broken tiles');
    await show(phone, 'Trash');
    // Deleted out of a folder that is still there.
    await phone.sees('Facade, too dark');
    await phone.takePicture('media-trash');

    await control.answerNext({path: '/api/pages/3131/restore', status: 500});
    await choose(phone, 'Blurred', 'Restore');
    await phone.sees('Something went wrong. Please try later.');
    // The failed restoring must have left the page in place, or its menu couldn't be opened here.
    await choose(phone, 'Blurred', 'Delete');
    await phone.seesNo('Blurred');

    await phone.press('Folders');
    await phone.press('Folder Garden');
    await phone.sees('Old shed');
    await phone.press('All folders');
    await choose(phone, 'folder Garden', 'Restore');
    // Garden was the last folder in the trash, so the way to the folders goes with it.
    await phone.seesNo('Folders');

    await control.answerNext({path: '/api/contents/101/trashbin/restore', status: 500});
    await choose(phone, 'Facade, too dark', 'Restore all');
    await phone.sees('Something went wrong. Please try later.');
    await choose(phone, 'Facade, too dark', 'Restore all');
    await phone.seesNo('Facade, too dark');

    await show(phone, 'Main');
    await phone.press('Folders');
    await phone.press('Folder Garden');
    // The page was never restored by itself; it has to come back along with its folder.
    await phone.sees('Old shed');
  },
);
