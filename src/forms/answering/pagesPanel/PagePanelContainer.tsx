/*
 * Joins the store to the three parts of the page choice: the folder control, the strip of pages
 * and the sheet for new media. The folder of the selected question narrows the form's pages to
 * those in the strip. A press on a page dispatches selectPage, while a change of folder is left to
 * the parent's openFolder.
 */
import {useCallback, useMemo} from 'react';
import {selectPage} from '@/core/actions/formActions';
import {userSessionPermissionSelector} from '@/core/permissions/permissionChecks';
import {SessionPermission} from '@/core/permissions/permissionCodes';
import type {ContentFolder, MainMediaFolder} from '@/core/records/mediaFolder';
import {
  controlIdSelector,
  formSortPagesSelector,
  pagesWithAnswersSelector,
  selectedPageSelector,
  selectedQuestionFolderSelector,
} from '@/core/selectors/selectedQuestionSelectors';
import {isStartedContentSelector} from '@/core/selectors/sessionSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {useMedia} from '@/pages/newMedia/useMedia';
import {useOffline} from '@/ui/hooks/useOffline';
import {useToggle} from '@/ui/hooks/useToggle';
import {MediaFoldersControlContainer} from './MediaFoldersControlContainer';
import {NewMediaSheet} from './NewMediaSheet';
import {PagesStrip} from './PagesStrip';

/**
 * Built once outside the component, so that each render uses the same selector.
 */
const mayAddSelector = userSessionPermissionSelector(SessionPermission.AddGalleryContent);

export type PagePanelProps = {
  openFolder: (folder: ContentFolder | MainMediaFolder) => void;
};

/** Chooses the page that the question is answered on, or adds one. */
export const PagePanelContainer = ({openFolder}: PagePanelProps) => {
  const dispatch = useAppDispatch();
  const folder = useAppSelector(selectedQuestionFolderSelector);
  const allPages = useAppSelector(formSortPagesSelector);
  const selectedPageId = useAppSelector(selectedPageSelector)?.pageId;
  const {isOfflineMode, isOfflineAvailable} = useOffline();
  const [isSheetOpen, openSheet, closeSheet] = useToggle();
  const media = useMedia(folder.id, folder.name, useAppSelector(controlIdSelector));
  // The ids are compared strictly, so pages with a null folderId show up only for a folder whose
  // id is null. The memo keeps the same array for the list until the pages or the folder change.
  const pages = useMemo(
    () => allPages.filter(({folderId}) => folderId === folder.id),
    [allPages, folder.id],
  );
  // Kept stable because the strip hands it to memoized tiles, which would all render again if it
  // changed.
  const choosePage = useCallback((pageId: number) => dispatch(selectPage({pageId})), [dispatch]);

  // The selector hooks within the JSX run on every render and must stay outside any branch.
  // Without the permission addMedia is undefined, and the strip then has no tile that opens the
  // sheet.
  return (
    <>
      <MediaFoldersControlContainer folder={folder} openFolder={openFolder} />
      <PagesStrip
        // Each folder begins at its first page.
        key={folder.id}
        pages={pages}
        marks={useAppSelector(pagesWithAnswersSelector)}
        selectedPageId={selectedPageId}
        choosePage={choosePage}
        addMedia={useAppSelector(mayAddSelector) ? () => openSheet() : undefined}
      />
      <NewMediaSheet
        {...media}
        isVisible={isSheetOpen}
        close={closeSheet}
        isInCall={useAppSelector(isStartedContentSelector)}
        isAddingAvailable={!isOfflineMode || isOfflineAvailable}
      />
    </>
  );
};
