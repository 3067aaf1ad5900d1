import {useEffect, useMemo} from 'react';
import {selectPage, submitMediaFolder} from '@/core/actions/formActions';
import {userSessionPermissionSelector} from '@/core/permissions/permissionChecks';
import {SessionPermission} from '@/core/permissions/permissionCodes';
import type {ContentFolder, MainMediaFolder} from '@/core/records/mediaFolder';
import {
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
import {NewMediaSheet} from './NewMediaSheet';
import {PagesPanel} from './PagesPanel';

const mayAddSelector = userSessionPermissionSelector(SessionPermission.AddGalleryContent);

/** Chooses the page that the question is answered on, or adds one. */
export const PagePanelContainer = () => {
  const dispatch = useAppDispatch();
  const folder = useAppSelector(selectedQuestionFolderSelector);
  const allPages = useAppSelector(formSortPagesSelector);
  const selectedPageId = useAppSelector(selectedPageSelector)?.pageId;
  const {isOfflineMode, isOfflineAvailable} = useOffline();
  const [isSheetOpen, openSheet, closeSheet] = useToggle();
  const media = useMedia(folder.id, folder.name);
  const pages = useMemo(
    () => allPages.filter(({folderId}) => folderId === folder.id),
    [allPages, folder.id],
  );

  // A page that the user or an earlier answer has chosen stays, also when others move before it.
  const firstPageId = pages[0]?.pageId;
  useEffect(() => {
    if (selectedPageId === undefined && firstPageId !== undefined) {
      dispatch(selectPage({pageId: firstPageId}));
    }
  }, [dispatch, selectedPageId, firstPageId]);

  const openFolder = (chosen: ContentFolder | MainMediaFolder) => {
    dispatch(submitMediaFolder(chosen));
    const firstPage = allPages.find(({folderId}) => folderId === chosen.id);
    dispatch(selectPage({pageId: firstPage?.pageId ?? null}));
  };

  return (
    <>
      <PagesPanel
        folder={folder}
        openFolder={openFolder}
        pages={pages}
        marks={useAppSelector(pagesWithAnswersSelector)}
        selectedPageId={selectedPageId}
        choosePage={pageId => dispatch(selectPage({pageId}))}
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
