/*
 * Gathers what the page list needs from the store and wires it to the two sheets beside it. Pages
 * are narrowed to the current folder here, so the list below knows nothing of the others. Opening
 * a page and refreshing go through skipInOffline, while the page menu opens offline too, through
 * its ref.
 */
import {type ReactNode, useCallback, useMemo, useRef} from 'react';
import {useWindowDimensions} from 'react-native';
import {openPage as openPageAction, updateContentMedia} from '@/core/actions/pageActions';
import {userSessionPermissionSelector} from '@/core/permissions/permissionChecks';
import {SessionPermission} from '@/core/permissions/permissionCodes';
import type {SessionPage} from '@/core/records/page';
import {isPagesRefreshingSelector, sortedPageListSelector} from '@/core/selectors/pageSelectors';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {useOffline} from '@/ui/hooks/useOffline';
import {useToggle} from '@/ui/hooks/useToggle';
import {AddMediaActionSheetContainer} from '../newMedia/AddMediaActionSheetContainer';
import {
  PageItemActionSheetContainer,
  type PageItemActionSheetHandle,
} from './PageItemActionSheetContainer';
import {PageListComponent} from './PageListComponent';

/** Wider than this, two pages stand side by side. */
const ONE_COLUMN_WIDTH = 600;

type PageListContainerProps = {
  additionalHeader: ReactNode;
  initialPageId?: number;
  currentFolderId: number | null;
};

export const PageListContainer = ({
  additionalHeader,
  initialPageId,
  currentFolderId,
}: PageListContainerProps) => {
  const dispatch = useAppDispatch();
  const {skipInOffline} = useOffline();
  // Follows rotation and resizing: at 600 there is still one column, at 601 there are two.
  const {width} = useWindowDimensions();
  const contentId = useAppSelector(contentSelector)?.contentId;
  const allPages = useAppSelector(sortedPageListSelector);
  const isPagesRefreshing = useAppSelector(isPagesRefreshingSelector);
  // Without this right the list gets no function for adding, and both the button in the header and
  // the one in the corner disappear.
  const mayAddMedia = useAppSelector(
    userSessionPermissionSelector(SessionPermission.AddGalleryContent),
  );
  const [isAddMediaSheetVisible, openAddMediaSheet, closeAddMediaSheet] = useToggle();
  const actionSheet = useRef<PageItemActionSheetHandle>(null);

  // The comparison is strict: a currentFolderId of null keeps only pages whose folderId is null
  // too. Memoized, so the list and its effects see a new array only when the pages or the folder
  // change.
  const pages = useMemo(
    () => allPages.filter(({folderId}) => folderId === currentFolderId),
    [allPages, currentFolderId],
  );

  // Sends just the id. The function is memoized because it reaches each row, where a new one would
  // defeat the memo of PageItem.
  const openPage = useCallback(
    ({pageId}: SessionPage) => skipInOffline(() => dispatch(openPageAction({pageId}))),
    [dispatch, skipInOffline],
  );
  // Reads the ref at the press, not at render, so it needs no dependencies and stays the same
  // function for as long as the list is mounted.
  const openPageActionSheet = useCallback(
    (page: SessionPage) => actionSheet.current?.openActionSheet(page),
    [],
  );

  return (
    <>
      <PageListComponent
        additionalHeader={additionalHeader}
        pages={pages}
        currentFolderId={currentFolderId}
        initialPageId={initialPageId}
        numColumns={width > ONE_COLUMN_WIDTH ? 2 : 1}
        isPagesRefreshing={isPagesRefreshing}
        onRefreshPages={() => skipInOffline(() => dispatch(updateContentMedia(contentId)))}
        openPage={openPage}
        openPageActionSheet={openPageActionSheet}
        openAddMediaSheet={mayAddMedia ? openAddMediaSheet : undefined}
      />
      <AddMediaActionSheetContainer
        isAddMediaSheetVisible={isAddMediaSheetVisible}
        closeAddMediaSheet={closeAddMediaSheet}
      />
      <PageItemActionSheetContainer ref={actionSheet} />
    </>
  );
};
