/*
 * Connects the page menu to the store, the service and navigation. The list opens it through a ref
 * handle with the pressed page; from then on SheetOfPage looks that page up in the store, works
 * out the rights and carries out the chosen action. Pages that haven't gone up yet take another
 * path: moving them changes the upload queue, and screens that need the service show a notice
 * instead.
 */
import {memo, type Ref, useImperativeHandle} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {deletePage, updatePageFolderId} from '@/core/actions/pageActions';
import {changePageInPagesQueue} from '@/core/actions/queueActions';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {type RouteName, routes} from '@/core/navigation/routes';
import {userSessionPermissionSelector} from '@/core/permissions/permissionChecks';
import {SessionPermission} from '@/core/permissions/permissionCodes';
import {type ContentFolder, isInPrivateFolder} from '@/core/records/mediaFolder';
import type {SessionPage} from '@/core/records/page';
import {findCurrentPage, pageListSelector} from '@/core/selectors/pageSelectors';
import {unsupportedContentTypeInForms} from '@/core/selectors/selectedQuestionSelectors';
import {
  isActionBlockedByPresenterSelector,
  sortedContentFoldersSelector,
} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import type {MainFolder} from '@/folders';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useOffline} from '@/ui/hooks/useOffline';
import {useToggle} from '@/ui/hooks/useToggle';
import {getPageName} from '../getPageName';
import {pageRequests} from '../pageRequests';
import {PAGE_WAITS_MESSAGE} from '../pagesMessages';
import {PageItemActionSheet} from './PageItemActionSheet';
import {mayChangePage} from './pageActionRights';

/**
 * The list's only way in. Opening by handle rather than by a prop spares the list a new render for
 * each press on a menu.
 */
export type PageItemActionSheetHandle = {openActionSheet: (page: SessionPage) => void};

const useMayChange = (page: SessionPage) => {
  const pages = useAppSelector(pageListSelector);
  // Each selector is a hook, so all four are read at every render, whatever the page;
  // mayChangePage then weighs them together.
  const rights = {
    userId: useAppSelector(currentUserIdSelector),
    isBlockedByPresenter: useAppSelector(isActionBlockedByPresenterSelector),
    mayChangeAll: useAppSelector(
      userSessionPermissionSelector(SessionPermission.DeleteAndRenameAllGalleryContent),
    ),
    mayChangeOwn: useAppSelector(
      userSessionPermissionSelector(SessionPermission.DeleteOwnGalleryContent),
    ),
  };
  return mayChangePage(pages, page, rights);
};

type SheetOfPageProps = {page: SessionPage; isVisible: boolean; closeActionSheet: () => void};

/**
 * The rest of the props, visibility and closing, go to the sheet untouched.
 */
const SheetOfPage = ({page: chosen, ...sheet}: SheetOfPageProps) => {
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const {skipInOffline} = useOffline();
  const folderList = useAppSelector(sortedContentFoldersSelector);
  const [isMoveToVisible, openMoveTo, closeMoveTo] = useToggle();
  // The chosen page is a copy from the moment of the press. What follows uses the result of this
  // lookup, so that a page that changed while its menu was open isn't handled by its old data.
  const page = useAppSelector(state => findCurrentPage(state, chosen));
  const {pageId} = page;

  // A waiting page is moved in the queue and needs no connection. A page the service knows is
  // moved there first and in the store afterwards.
  const onSubmitMoveToFolder = ({id: folderId, name: folderName}: ContentFolder | MainFolder) => {
    if (page.isFakePage) {
      // Only this phone knows the page: it goes up into its new folder.
      const isFolderPrivate = isInPrivateFolder(folderList, folderId);
      // The queue entry takes over the name and privacy of the new folder along with its id, so
      // all of them change together.
      const folder = {folderId, folderName, isFolderPrivate, isFolderGone: false};
      dispatch(changePageInPagesQueue({pageId, ...folder}));
      return;
    }
    skipInOffline(async () => {
      try {
        // One object serves the request and the store update, so both name the same page and
        // folder: page 12 into folder 3 gives `{folderId: 3, pageIds: [12]}`.
        const move = {folderId, pageIds: [pageId]};
        // Awaited before the store changes: a refusal jumps to the catch, the page stays in its
        // old folder here, and the user reads the reason.
        await apiFetch(pageRequests.movePageToFolderRequest(move));
        // As the hub tells everybody. Over a poor network that can take long.
        dispatch(updatePageFolderId(move));
      } catch (failure) {
        dispatch(addNotification({text: getServiceMessage(failure)}));
      }
    });
  };

  /** The discussion and the details of a page exist only once it has gone up. */
  const openScreen = (route: RouteName, params: Record<string, unknown>) =>
    skipInOffline(() =>
      page.isFakePage
        ? dispatch(addNotification({text: PAGE_WAITS_MESSAGE}))
        : navigateToRoute(route, params),
    );

  return (
    <PageItemActionSheet
      {...sheet}
      pageName={getPageName(page)}
      isDisabledPageInteractions={!useMayChange(page)}
      isDisabledToOpenPageAnswers={unsupportedContentTypeInForms.includes(page.contentType)}
      navigateToPageAnswers={() => openScreen(routes.FormAnswersByPage, {page})}
      navigateToDiscuss={() => openScreen(routes.DiscussPage, {pageId})}
      navigateToInfoPage={() => openScreen(routes.InfoPage, {pageId})}
      askRemovePage={() => dispatch(deletePage(page))}
      isMoveToVisible={isMoveToVisible}
      openMoveTo={openMoveTo}
      closeMoveTo={closeMoveTo}
      folderList={folderList}
      currentFolderId={page.folderId}
      onSubmitMoveToFolder={onSubmitMoveToFolder}
    />
  );
};

/** One menu for all pages of the list; the list opens it for one of them. */
export const PageItemActionSheetContainer = memo(({ref}: {ref: Ref<PageItemActionSheetHandle>}) => {
  // Page is undefined until the menu is first opened. Nothing is mounted until then, so the
  // selectors in SheetOfPage don't run for a menu nobody has asked for.
  const [isVisible, openActionSheet, closeActionSheet, page] = useToggle<SessionPage>();
  useImperativeHandle(ref, () => ({openActionSheet}), [openActionSheet]);
  return (
    page && <SheetOfPage page={page} isVisible={isVisible} closeActionSheet={closeActionSheet} />
  );
});
