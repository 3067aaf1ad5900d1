import {useEffect, useMemo, useRef} from 'react';
import {selectPage, submitMediaFolder} from '@/core/actions/formActions';
import {userSessionPermissionSelector} from '@/core/permissions/permissionChecks';
import {SessionPermission} from '@/core/permissions/permissionCodes';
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

export type PagePanelProps = {
  /** On which an answer was begun that isn't submitted. */
  getAnsweredPageId: () => number | undefined;
};

/** Chooses the page that the question is answered on, or adds one. */
export const PagePanelContainer = ({getAnsweredPageId}: PagePanelProps) => {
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

  // A page that the user or an earlier answer has chosen stays, also when others move before it. Only
  // another folder, whoever opens it, leaves behind what doesn't lie there. An answer whose page is gone
  // goes to no other one before the user chooses it.
  const shownFolderId = useRef(folder.id);
  useEffect(() => {
    const isFolderNew = shownFolderId.current !== folder.id;
    shownFolderId.current = folder.id;
    const isLeftBehind = isFolderNew && !pages.some(({pageId}) => pageId === selectedPageId);
    const firstPageId = pages[0]?.pageId;
    const answeredPageId = getAnsweredPageId() ?? firstPageId;
    if (selectedPageId !== undefined && isLeftBehind) {
      dispatch(selectPage({pageId: firstPageId ?? null}));
    } else if (selectedPageId === undefined && pages.some(page => page.pageId === answeredPageId)) {
      dispatch(selectPage({pageId: answeredPageId ?? null}));
    }
  }, [dispatch, selectedPageId, folder.id, pages, getAnsweredPageId]);

  return (
    <>
      <PagesPanel
        folder={folder}
        openFolder={chosen => dispatch(submitMediaFolder(chosen))}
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
