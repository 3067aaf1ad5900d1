import {
  addSessionFolder,
  deleteSessionFolder,
  updateSessionFolder,
} from '@/core/actions/folderActions';
import {
  addContentPage,
  addDeletedMediaFolder,
  addDeletedMediaPage,
  updatePageFolderId,
} from '@/core/actions/pageActions';
import {HubEvents, type HubEventTable} from '@/core/hub/HubEvents';
import {signalrEvents} from '@/core/hub/signalrEvents';
import {pageListSelector} from '@/core/selectors/pageSelectors';
import {contentFoldersSelector} from '@/core/selectors/sessionSelectors';

export const folderEvents: HubEventTable = {
  [signalrEvents.onMediaFolderAdded]: (_, folder) => [addSessionFolder(folder)],
  [signalrEvents.onMediaFolderUpdated]: (_, folder) => [updateSessionFolder(folder)],
  [signalrEvents.onMediaFolderDeleted]: (state, folderId) => {
    const folder = contentFoldersSelector(state).find(({id}) => id === folderId);
    // Its pages lie in the trash with it: a folder that looks empty there would be deleted for good.
    const pages = pageListSelector(state).flatMap(page =>
      !page.isFakePage && page.folderId === folderId ? [addDeletedMediaPage(page)] : [],
    );
    return [
      deleteSessionFolder(folderId),
      ...(folder ? [addDeletedMediaFolder(folder)] : []),
      ...pages,
    ];
  },
  [signalrEvents.onPageMediaFolderUpdated]: (state, {PageIds, FolderId}) => {
    const listed = new Set(pageListSelector(state).map(({pageId}) => pageId));
    // Those from a folder that the user may not see are new here.
    const newIds = (PageIds as number[]).filter(id => !listed.has(id));
    return [
      updatePageFolderId({pageIds: PageIds, folderId: FolderId}),
      ...newIds.map(id => addContentPage(id)),
    ];
  },
};

/** The open session's media folders, as others change them. */
export const ContentFoldersContainer = () => <HubEvents table={folderEvents} />;
