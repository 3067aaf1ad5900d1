/*
 * Lists, adds, renames and deletes the media folders of a session. Each change checks the caller's
 * rights first, then alters the shared world and tells the people who see the folder. Deleting
 * only marks folders and pages, so the lists skip them while the records stay for a restore.
 */
import type {MediaFolder} from '../../../world/media';
import {maySeeFolder, peopleWhoSee, withFoldersInside} from '../../../world/mediaAccess';
import type {Session} from '../../../world/types';
import type {Area, TenantCall} from '../../calls';
import {Refusal} from '../../refusal';
import {findSession} from '../sessionRecords';
import {demand, demandChange, findFolder, findTarget, folderRecord} from './mediaRecords';

/**
 * A name of spaces alone is refused, but an accepted name is kept with the spaces around it.
 */
const readName = (name: unknown) => {
  if (typeof name !== 'string' || !name.trim()) {
    throw new Refusal(400, 'A folder needs a name.');
  }
  return name;
};

/** Only who could delete all that lies in a folder may change it. */
const demandFolder = (call: TenantCall, session: Session, folder: MediaFolder) => {
  const pages = call.world.media.pages.filter(
    ({folderId, deletion}) => folderId === folder.id && !deletion,
  );
  // One foreign owner among the folder and these pages is enough to need changeAllMedia: a folder
  // of 12 that holds a page of 11 is not the own thing of 12.
  demandChange(call, session, [folder.ownerId, ...pages.map(({ownerId}) => ownerId)]);
};

export const mediaFolderCalls: Area = ({tenant}) => {
  tenant.get('/api/pagefolder/bycontent/:id', call => {
    const {world, account} = call;
    const session = findSession(call, call.id('id'));
    return world.media.folders
      .filter(
        ({id, contentId, deletion}) =>
          contentId === session.id && !deletion && maySeeFolder(world, session, id, account.id),
      )
      .map(folderRecord);
  });

  tenant.post('/api/pagefolder', call => {
    const {service, world, account, body} = call;
    const session = findSession(call, body.ContentId);
    demand(call, session, 'addMedia');
    // readName and findTarget may refuse while the object is being built, so nothing is stored or
    // sent until both have passed.
    const folder: MediaFolder = {
      id: world.nextId(),
      contentId: session.id,
      name: readName(body.Name),
      parentId: findTarget(call, session, body.ParentId),
      ownerId: account.id,
      isPrivate: false,
      rights: [],
      deletion: null,
    };
    world.media.folders.push(folder);
    service.hub.send('onSessionFolderAdded', [folderRecord(folder)], {
      contentId: session.id,
      userIds: peopleWhoSee(world, session, folder.id),
    });
    return folderRecord(folder);
  });

  tenant.put('/api/pagefolder/rename', call => {
    const {service, world, body} = call;
    const {folder, session} = findFolder(call, body.Id);
    demandFolder(call, session, folder);
    folder.name = readName(body.Name);
    service.hub.send('onSessionFolderUpdated', [folderRecord(folder)], {
      contentId: session.id,
      userIds: peopleWhoSee(world, session, folder.id),
    });
  });

  tenant.delete('/api/pagefolder/:id', call => {
    const {service, world} = call;
    const {folder, session} = findFolder(call, call.id('id'));
    demandFolder(call, session, folder);
    // Taken before anything is marked as deleted, so that the notices go to those who saw the
    // folder while it was there.
    const userIds = peopleWhoSee(world, session, folder.id);
    // Inner folders that were already in the trash are left out and keep their own mark.
    const gone = withFoldersInside(world, folder).filter(({deletion}) => !deletion);
    const ids = new Set(gone.map(({id}) => id));
    const pages = world.media.pages.filter(
      ({folderId, deletion}) => folderId !== null && ids.has(folderId) && !deletion,
    );
    for (const item of [...gone, ...pages]) {
      // Everything gets the id of the folder that was deleted, not of the one it lies in, which
      // ties together what went in one call.
      item.deletion = {withFolder: folder.id};
    }
    // The inner ones first, so that nobody stands in a folder without a way out.
    for (const {id} of gone.reverse()) {
      service.hub.send('onSessionFolderDeleted', [id], {contentId: session.id, userIds});
    }
  });
};
