import {
  addSessionFolder,
  deleteSessionFolder,
  updateSessionFolder,
} from '@/core/actions/folderActions';
import {addDeletedMediaFolder, updatePageFolderId} from '@/core/actions/pageActions';
import {HubEvents, type HubEventTable} from '@/core/hub/HubEvents';
import {signalrEvents} from '@/core/hub/signalrEvents';
import {contentFoldersSelector} from '@/core/selectors/sessionSelectors';

export const folderEvents: HubEventTable = {
  [signalrEvents.onMediaFolderAdded]: (_, folder) => [addSessionFolder(folder)],
  [signalrEvents.onMediaFolderUpdated]: (_, folder) => [updateSessionFolder(folder)],
  [signalrEvents.onMediaFolderDeleted]: (state, folderId) => {
    const folder = contentFoldersSelector(state).find(({id}) => id === folderId);
    return [deleteSessionFolder(folderId), ...(folder ? [addDeletedMediaFolder(folder)] : [])];
  },
  [signalrEvents.onPageMediaFolderUpdated]: (_, {PageIds, FolderId}) => [
    updatePageFolderId({pageIds: PageIds, folderId: FolderId}),
  ],
};

/** The open session's media folders, as others change them. */
export const ContentFoldersContainer = () => <HubEvents table={folderEvents} />;
