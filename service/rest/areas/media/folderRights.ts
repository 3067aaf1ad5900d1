/*
 * Reads and changes who may open a folder: its private flag and its rights per user. Each call
 * goes through findTopFolder, so even reading the rights needs manageFolders. The two changes
 * write to the folder itself and then send the session its id, not the new values.
 */
import type {Area, TenantCall} from '../../calls';
import {Refusal} from '../../refusal';
import {demand, findFolder} from './mediaRecords';

/** Only folders at the top have rights of their own. */
const findTopFolder = (call: TenantCall, id: unknown) => {
  // Looked up before the right is checked, so a folder hidden from the caller is a 404 and not a
  // 403.
  const found = findFolder(call, id);
  demand(call, found.session, 'manageFolders');
  if (found.folder.parentId !== null) {
    throw new Refusal(400, 'The rights of a folder are those of the folder around it.');
  }
  return found;
};

/** Who may open a folder. */
export const folderRightsCalls: Area = ({tenant}) => {
  tenant.get('/api/pageFolderPermissions/byFolder/:id', call =>
    findTopFolder(call, call.id('id')).folder.rights.map(({userId, permissions}) => ({
      UserId: userId,
      Permissions: permissions,
    })),
  );

  tenant.put('/api/pageFolder/setPrivacy', call => {
    const {folder, session} = findTopFolder(call, call.body.folderId);
    folder.isPrivate = Boolean(call.body.isPrivate);
    call.service.hub.send('onPageFolderPrivacyUpdated', [folder.id], {contentId: session.id});
  });

  tenant.post('/api/pageFolderPermissions/:id', call => {
    const {folder, session} = findTopFolder(call, call.id('id'));
    const changes = call.body as {userId: number; permissions: number[]}[];
    if (!Array.isArray(changes)) {
      throw new Refusal(400, 'Say what each user may do.');
    }
    // Users named in the body have their entry replaced and the others keep theirs: with rights
    // for 12 and 13, a change for 12 leaves the old entry of 13 followed by the new one of 12.
    const changed = new Set(changes.map(({userId}) => userId));
    folder.rights = [
      ...folder.rights.filter(({userId}) => !changed.has(userId)),
      ...changes.map(({userId, permissions}) => ({userId, permissions})),
    ];
    call.service.hub.send('onPageFolderPermissionsUpdated', [folder.id], {contentId: session.id});
  });
};
