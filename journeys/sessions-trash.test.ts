/*
 * Follows sessions and folders into the trash, back out of it and away for good. The same menu
 * entry "Delete" moves a thing to the trash from the main list and removes it for good from the
 * trash, so what choose does depends on the list that show has brought to the front. Attempts are
 * first made to fail, and the thing has to stay in the trash until a later attempt succeeds.
 */
import {journey} from './harness/journey';
import type {Phone} from './harness/phone';
import {signIn} from './harness/signIn';

const gable = 'Roof survey, Gable Street 4';

/** The tab bar has a "Main" of its own. */
const show = async (phone: Phone, shown: 'Main' | 'Trash') => {
  // The button that opens the menu is named after the list in front: to get to "Trash", "Main" is
  // pressed first. So the wanted list must not be in front already. The last wait is for the
  // button to take the new name.
  const other = shown === 'Main' ? 'Trash' : 'Main';
  await phone.page.getByRole('button', {name: other, exact: true}).click();
  await phone.page.getByRole('menuitem', {name: shown, exact: true}).click();
  await phone.page.getByRole('button', {name: shown, exact: true}).waitFor();
};

const choose = async (phone: Phone, thing: string, entry: 'Delete' | 'Restore') => {
  await phone.press(`Menu of ${thing}`);
  await phone.press(entry);
  await phone.press('Yes');
};

journey('delete a session, restore it, delete it for good', async ({openPhone, control}) => {
  const phone = await openPhone();
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');
  await choose(phone, gable, 'Delete');
  await phone.seesNo(gable);

  await show(phone, 'Trash');
  // The text arrives key by key, in lower case and with spaces at both ends, and must still find
  // the session for the steps below.
  await phone.field('Search').pressSequentially(' gable street 4 ', {delay: 50});
  const refusal = {status: 409, body: {Error: {Message: 'The session is being exported.'}}};
  await control.answerNext({path: '/api/contents/restorecontent', ...refusal});
  await choose(phone, gable, 'Restore');
  await phone.sees('The session is being exported.');
  // The second attempt takes the other way: pressing the entry itself asks whether to restore it,
  // without the menu.
  await phone.press(`${gable}, Ann Berger, 2 people`);
  await phone.sees(`Are you sure you want to restore "${gable}" content?`);
  await phone.press('Yes');
  await phone.sees('You have no deleted Inspections');
  await show(phone, 'Main');
  await phone.sees(gable);

  await choose(phone, gable, 'Delete');
  await phone.seesNo(gable);
  await show(phone, 'Trash');
  await phone.fill('Search', 'gable');
  // The same words are expected again below. If the earlier message were still on show, it would
  // be taken for the new refusal.
  await phone.seesNo('The session is being exported.');
  await control.answerNext({path: '/api/contents/deletepermanently', ...refusal});
  await choose(phone, gable, 'Delete');
  await phone.sees('The session is being exported.');
  // The refusal was for one request, so the same steps now reach the service and empty the list.
  await choose(phone, gable, 'Delete');
  await phone.sees('You have no deleted Inspections');
});

journey(
  'a folder goes for good, another comes back with its sessions',
  async ({openPhone, control}) => {
    const phone = await openPhone();
    await signIn(phone, 'Ann Berger', 'Highroof Inspections');
    await phone.press('Folders');
    await phone.press('Menu of folder Old town');
    await phone.press('Delete');
    await phone.press('Yes');
    await phone.control('Folder Old town').waitFor({state: 'hidden'});

    await show(phone, 'Trash');
    const failure = 'Something went wrong. Please try later.';
    // With "as const" the entries keep the types 'Delete' and 'Restore', which choose asks for; as
    // plain strings they wouldn't compile.
    const writes = [
      {path: '/api/folders/deletePermanently', folder: 'folder Last year', entry: 'Delete'},
      {path: '/api/folders/restore', folder: 'folder Old town', entry: 'Restore'},
    ] as const;
    for (const {path, folder, entry} of writes) {
      // In the second round this waits until the message of the first has gone, as both failures
      // use the same words.
      await phone.seesNo(failure);
      await control.answerNext({path, status: 500});
      await choose(phone, folder, entry);
      await phone.sees(failure);
      await choose(phone, folder, entry);
      // The menu button bears the folder's name, so its disappearance shows that the second
      // attempt has worked.
      await phone.control(`Menu of ${folder}`).waitFor({state: 'hidden'});
    }
    await show(phone, 'Main');
    await phone.press('Folder Old town');
    // The session inside was never restored by itself; it has to come back along with its folder.
    await phone.sees('Boiler, Gable Street 6');
  },
);

journey('the trash finds own sessions behind pages of those of others', async ({openPhone}) => {
  const phone = await openPhone();
  await signIn(phone, 'Ben Okafor', 'Highroof Inspections');
  await show(phone, 'Trash');
  // Ben's own session is waited for first. Before the list has loaded, the absence of somebody
  // else's would prove nothing.
  await phone.sees("Ben's old shed");
  await phone.seesNo('Old roof survey 1');
});
