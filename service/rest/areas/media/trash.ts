/*
 * Shows, restores and destroys what lies in the trash of a session. Each call first gathers a
 * `Found` of pages and folders, by document, by folder or by owner, and hands it to `restore` or
 * `destroy`. Both change the shared world and then tell the clients of that session over the hub.
 * Being in the trash means that `deletion` isn't null, and its `withFolder` ties together what was
 * deleted in one go.
 */
import type {MediaFolder, MediaPage} from '../../../world/media';
import {folderWithId, maySeeFolder, withFoldersInside} from '../../../world/mediaAccess';
import type {World} from '../../../world/world';
import type {Area, TenantCall} from '../../calls';
import {findSession} from '../sessionRecords';
import {demandChange, findFolder, findPage, folderRecord, pageRecord} from './mediaRecords';

type Found = {pages: MediaPage[]; folders: MediaFolder[]};

/** What was deleted with a folder comes back and goes for good with it. */
const withAllInside = (world: World, folder: MediaFolder): Found => {
  // Inside a folder whose mark has `withFolder` 7, a page that was deleted alone carries null, so
  // it's left out and stays in the trash.
  const isSameDeletion = ({deletion}: MediaPage | MediaFolder) =>
    deletion !== null && deletion.withFolder === folder.deletion?.withFolder;
  const folders = withFoldersInside(world, folder).filter(isSameDeletion);
  const ids = folders.map(({id}) => id);
  // Pages at the top have no folder and are never inside one.
  const isInside = ({folderId}: MediaPage) => folderId !== null && ids.includes(folderId);
  return {
    pages: world.media.pages.filter(page => isInside(page) && isSameDeletion(page)),
    folders,
  };
};

/** The pages of a document come back together. */
const documentOf = ({media}: World, page: MediaPage) =>
  media.pages.filter(
    one =>
      one === page ||
      (page.document !== null &&
        one.deletion &&
        one.contentId === page.contentId &&
        one.document?.path === page.document.path),
  );

/**
 * The event's name is put together from `what`: 'Restored' gives `onFoldersRestored` and
 * `onPagesRestored`. An empty list sends nothing.
 */
const tell = ({service}: TenantCall, contentId: number, what: string, {pages, folders}: Found) => {
  const idsOf = (items: {id: number}[]) => items.map(({id}) => id);
  if (folders.length > 0) {
    service.hub.send(`onFolders${what}`, [idsOf(folders)], {contentId});
  }
  if (pages.length > 0) {
    service.hub.send(`onPages${what}`, [idsOf(pages)], {contentId});
  }
};

const restore = (call: TenantCall, contentId: number, found: Found) => {
  const {world} = call;
  // Where no folder is found the result is undefined rather than null, which counts as not there.
  const isThere = (id: number | null) => folderWithId(world, id)?.deletion === null;
  // All marks go before the places are checked. If folder 5 returns with folder 6 inside it, 6
  // finds 5 restored and stays there; checked earlier, it would land at the top.
  for (const item of [...found.folders, ...found.pages]) {
    item.deletion = null;
  }
  // What lay in a folder that is still in the trash comes back at the top.
  for (const folder of found.folders) {
    folder.parentId = isThere(folder.parentId) ? folder.parentId : null;
  }
  for (const page of found.pages) {
    page.folderId = isThere(page.folderId) ? page.folderId : null;
  }
  tell(call, contentId, 'Restored', found);
};

const destroy = (call: TenantCall, contentId: number, found: Found) => {
  const {media} = call.world;
  // Compares the objects themselves, so `found` must hold the very items of the world, not copies.
  media.pages = media.pages.filter(page => !found.pages.includes(page));
  media.folders = media.folders.filter(folder => !found.folders.includes(folder));
  tell(call, contentId, 'DeletedPermanently', found);
};

/**
 * A page is seen if its folder is seen, a folder by its own id. Both must belong to the session.
 */
const deletedIn = (call: TenantCall, contentId: number): Found => {
  const {world, account} = call;
  const session = findSession(call, contentId);
  const isSeen = (folderId: number | null) => maySeeFolder(world, session, folderId, account.id);
  const isDeleted = (item: MediaPage | MediaFolder) =>
    item.contentId === session.id && item.deletion !== null;
  return {
    pages: world.media.pages.filter(page => isDeleted(page) && isSeen(page.folderId)),
    folders: world.media.folders.filter(folder => isDeleted(folder) && isSeen(folder.id)),
  };
};

/**
 * Goes by the owner of each item, not of its folder. A user's page in somebody else's deleted
 * folder is restored without that folder and so moves to the top.
 */
const ownIn = (call: TenantCall, contentId: number): Found => {
  const {pages, folders} = deletedIn(call, contentId);
  const isOwn = ({ownerId}: {ownerId: number}) => ownerId === call.account.id;
  return {pages: pages.filter(isOwn), folders: folders.filter(isOwn)};
};

export const mediaTrashCalls: Area = ({tenant}) => {
  tenant.get('/api/pages/:id/deleted', call =>
    deletedIn(call, call.id('id')).pages.map(page => pageRecord(call, page)),
  );
  tenant.get('/api/pagefolder/:id/deleted', call =>
    deletedIn(call, call.id('id')).folders.map(folderRecord),
  );

  // Both acts share their checks and differ in method and in what they gather: restoring is a PUT,
  // destroying a DELETE.
  for (const [act, change] of [
    ['restore', restore],
    ['permanently', destroy],
  ] as const) {
    const method = act === 'restore' ? 'put' : 'delete';
    tenant[method](`/api/pages/:id/${act}`, call => {
      const {page, session} = findPage(call, call.id('id'), true);
      demandChange(call, session, [page.ownerId]);
      // Restoring page 3 of a document also brings back its pages 1 and 2 if they're in the trash,
      // while destroying takes just the page named.
      const pages = act === 'restore' ? documentOf(call.world, page) : [page];
      change(call, session.id, {pages, folders: []});
    });
    tenant[method](`/api/pagefolder/:id/${act}`, call => {
      const {folder, session} = findFolder(call, call.id('id'), true);
      demandChange(call, session, [folder.ownerId]);
      change(call, session.id, withAllInside(call.world, folder));
    });
  }

  // Everybody empties the trash of what is their own.
  tenant.put('/api/contents/:id/trashbin/restore', call =>
    restore(call, call.id('id'), ownIn(call, call.id('id'))),
  );
  tenant.delete('/api/contents/:id/trashbin/empty', call =>
    destroy(call, call.id('id'), ownIn(call, call.id('id'))),
  );
};
