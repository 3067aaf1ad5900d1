/*
 * Ann and Ben have the same media open on two phones; Ann changes folders and Ben's phone shows
 * whether the change reaches others. Each step stands on the one before it: the folder made first
 * is filled, renamed and deleted in turn, so the order matters. The first journey ends with the
 * hub stopped and looks at Ann's own phone alone. The second narrows and widens the access to two
 * folders and watches folders and an opened page come and go for Ben.
 */
import {journey} from './harness/journey';
import {openMedia} from './harness/openMedia';

journey(
  'a folder is made, filled, named anew and deleted, and others see it',
  async ({openPhone, control}) => {
    const ann = await openPhone();
    const ben = await openPhone();
    await Promise.all([openMedia(ann, 'Ann Berger'), openMedia(ben, 'Ben Okafor')]);
    await ben.press('Folders');

    await ann.press('Create folder');
    await ann.fill('New folder name', 'Attic');
    await ann.press('Submit');
    // Ben has done nothing since he opened the folders, so the new one must have reached him by
    // itself.
    await ben.control('Folder Attic').waitFor();

    await ann.press('Menu of Broken tiles');
    await ann.press('Move To');
    // The same folder stands in the list behind the dialog.
    await ann.page.getByRole('dialog').getByRole('button', {name: 'Folder Attic'}).click();
    await ann.press('Submit');
    await ann.seesNo('Broken tiles');
    await ben.press('Folder Attic');
    await ben.sees('Broken tiles');

    await ann.press('Menu of folder Attic');
    await ann.press('Rename');
    await ann.fill('New folder name', 'Loft');
    await ann.press('Submit');
    await ben.sees('Loft');

    await ann.press('Menu of folder Loft');
    await ann.press('Delete');
    await ann.press('Yes');
    await ann.control('Folder Loft').waitFor({state: 'hidden'});
    // Who stood in it is back at the top.
    await ben.control('Folder South side').waitFor();

    // One's own changes show also while nobody can tell of them.
    await control.stopHub();
    // Ben is left out from here on: with the hub down he couldn't hear of the folder or the move.
    await ann.press('Create folder');
    await ann.fill('New folder name', 'Cellar');
    await ann.press('Submit');
    await ann.control('Folder Cellar').waitFor();
    await ann.press(/^Menu of Chimney/);
    await ann.press('Move To');
    await ann.page.getByRole('dialog').getByRole('button', {name: 'Folder Cellar'}).click();
    await ann.press('Submit');
    await ann.control(/^Chimney/).waitFor({state: 'hidden'});
  },
);

journey(
  'who may open a folder is decided by the owner of the session',
  async ({openPhone, control}) => {
    const ann = await openPhone();
    const ben = await openPhone();
    await Promise.all([openMedia(ann, 'Ann Berger'), openMedia(ben, 'Ben Okafor')]);
    await ben.press('Folders');
    await ben.control('Folder Insurance').waitFor();
    // Waiting for something hidden succeeds at once on a list that isn't drawn yet, so the folder
    // he may see is awaited first.
    await ben.control('Folder My notes').waitFor({state: 'hidden'});

    const setAccess = async (folder: string, access: string, person?: string) => {
      await ann.press(`Menu of folder ${folder}`);
      await ann.press('Manage access');
      await ann.press(access);
      if (person) {
        // A click turns the box over, so the person must not be chosen already when this helper is
        // called.
        await ann.page.getByRole('checkbox', {name: person}).click();
        // A colleague's battery takes nothing back.
        await control.sendEvent({
          name: 'onRemoteChargeUpdated',
          args: [101, 12, 0.4],
          contentId: 101,
        });
        await ann.takePicture('folder-access');
      }
      await ann.press('Save');
      // Waiting for the confirmation keeps the next change from starting before this one is saved.
      await ann.sees('Folder rights have been set successfully');
    };
    await ann.press('Folders');
    await setAccess('Insurance', 'Visible for me');
    await ben.sees('Folder rights have been changed');
    await ben.control('Folder Insurance').waitFor({state: 'hidden'});
    await setAccess('My notes', 'Select users that have access', 'Ben Okafor');
    await ben.press('Folder My notes');
    await ben.press(/^Boiler,/);
    await ben.control('Close page').waitFor();
    // Ben still has the page open here, so losing the folder must also close the viewer over it.
    await setAccess('My notes', 'Visible for me');
    await ben.control('Close page').waitFor({state: 'hidden'});
    await ben.takePicture('page-gone');
    await ben.seesNo('Boiler');
  },
);
