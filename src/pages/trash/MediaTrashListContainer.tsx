/*
 * Connects the trash screen to the store. On mounting it asks the service for the deleted folders
 * and pages, then passes those of the current folder to the list, with the user's rights deciding
 * which can be acted on. Opening the menu of a page or folder remembers that item and shows an
 * action sheet, whose choices go to the trash actions.
 */
import {type ReactNode, useEffect} from 'react';
import {useWindowDimensions} from 'react-native';
import type {ContentFolder} from '@/core/records/mediaFolder';
import type {ContentPage} from '@/core/records/page';
import {isOfflineModeSelector} from '@/core/selectors/appSettingsSelectors';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {useFolders} from '@/folders';
import {useToggle} from '@/ui/hooks/useToggle';
import {getPageName} from '../getPageName';
import {MediaTrashList} from './MediaTrashList';
import {TrashActionSheet} from './TrashActionSheet';
import {TrashBinFolderList} from './TrashBinFolderList';
import {loadTrash} from './trashActions';
import {useTrashRights} from './trashRights';
import {
  deletedPagesByFolderSelector,
  firstPagesSelector,
  sortedMediaDeletedFoldersSelector,
} from './trashSelectors';
import {useTrashActions} from './useTrashActions';

/**
 * The comparison is strict: a window 600 wide still gets one column, and 601 gets two.
 */
const ONE_COLUMN_WIDTH = 600;

/**
 * One shared array, so a folder without pages hands the list the same value on each render.
 */
const noPages: ContentPage[] = [];

/** What was deleted from the session. The last known content shows until the service answers. */
const useLoadedTrash = () => {
  const dispatch = useAppDispatch();
  const contentId = useAppSelector(contentSelector)?.contentId;
  const isOfflineMode = useAppSelector(isOfflineModeSelector);
  // biome-ignore lint/correctness/useExhaustiveDependencies: back online there may be news
  useEffect(() => {
    // Without an open session there is nothing to ask for; the effect runs again once contentId
    // appears.
    if (contentId !== undefined) {
      // loadTrash only returns the actions, so each has to be dispatched here.
      loadTrash(contentId).forEach(dispatch);
    }
  }, [dispatch, contentId, isOfflineMode]);
  // Read from the store on each render and not from the effect, so pages removed or added
  // meanwhile show without another load.
  return {
    folders: useFolders(useAppSelector(sortedMediaDeletedFoldersSelector)),
    pagesByFolder: useAppSelector(deletedPagesByFolderSelector),
    pagesAre: useAppSelector(state => state.currentContentPages.mediaTrashBin.pagesAre),
    firstPages: useAppSelector(firstPagesSelector),
  };
};

export const MediaTrashListContainer = ({additionalHeader}: {additionalHeader: ReactNode}) => {
  // Follows the window, so turning the device can change the number of columns.
  const {width} = useWindowDimensions();
  // The main folder has the id null, which is also its key in pagesByFolder. firstPages is asked
  // by object identity, so both selectors must hand out the same page objects; a copied page would
  // be shown as disabled.
  const {folders, pagesByFolder, pagesAre, firstPages} = useLoadedTrash();
  // Takes the id of an owner, so one check serves both pages and folders. A page must also be
  // among firstPages, because a PDF is handled through one of its pages.
  const mayChange = useTrashRights();
  // These two need no item and go to both sheets unchanged; the others are bound below to the
  // chosen page or folder.
  const {deleteAll, restoreAll, ...actions} = useTrashActions();
  // Pages and folders have a toggle each, so the two sheets keep their own item and visibility. A
  // sheet is rendered only once its item is set, since its title is taken from it.
  const [isPageSheetVisible, openPageSheet, closePageSheet, page] = useToggle<ContentPage>();
  const [isFolderSheetVisible, openFolderSheet, closeFolderSheet, folder] =
    useToggle<ContentFolder>();
  return (
    <>
      <MediaTrashList
        pages={pagesByFolder.get(folders.currentFolder.id) ?? noPages}
        pagesAre={pagesAre}
        numColumns={width > ONE_COLUMN_WIDTH ? 2 : 1}
        isDisabled={one => !firstPages.has(one) || !mayChange(one.owner.ownerId)}
        openActionSheet={openPageSheet}
        header={
          <>
            {additionalHeader}
            <TrashBinFolderList
              folders={folders}
              mayChange={mayChange}
              openActionSheet={openFolderSheet}
            />
          </>
        }
      />
      {page && (
        <TrashActionSheet
          title={getPageName(page)}
          isVisible={isPageSheetVisible}
          close={closePageSheet}
          deleteItem={() => actions.deletePage(page)}
          restoreItem={() => actions.restorePage(page)}
          deleteAll={deleteAll}
          restoreAll={restoreAll}
        />
      )}
      {folder && (
        <TrashActionSheet
          title={folder.name}
          isVisible={isFolderSheetVisible}
          close={closeFolderSheet}
          deleteItem={() => actions.deleteFolder(folder)}
          restoreItem={() => actions.restoreFolder(folder)}
          deleteAll={deleteAll}
          restoreAll={restoreAll}
        />
      )}
    </>
  );
};
