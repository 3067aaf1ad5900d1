import {updateFormOnDeletePage} from '@/core/actions/formActions';
import * as actions from '@/core/actions/pageActions';
import {pagesEventTypes} from '@/core/hub/pagesEventTypes';
import {signalrEvents} from '@/core/hub/signalrEvents';
import {useSignalr} from '@/core/hub/useSignalr';
import {pageListSelector} from '@/core/selectors/pageSelectors';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {useAppStore} from '@/core/store/hooks';
import {removeDeletedMediaPages} from './trash/trashActions';

type PageNotice = {
  contentId: number;
  /** One of `pagesEventTypes`. */
  eventType: number;
  pageId: number;
  pageIds?: number[];
  thumbnailUrl: string;
};

/** Keeps the open session's pages in step with what others do. */
export const PagesContentEvents = () => {
  const {getState, dispatch} = useAppStore();
  const contentId = () => contentSelector(getState())?.contentId;
  const findPage = (id: number) => pageListSelector(getState()).find(({pageId}) => pageId === id);

  const onPageRemoved = (pageId: number) => {
    const page = findPage(pageId);
    if (page && !page.isFakePage) {
      dispatch(actions.removeContentPageFromState(pageId));
      dispatch(actions.addDeletedMediaPage(page));
      dispatch(updateFormOnDeletePage());
    }
  };

  useSignalr(signalrEvents.onNotifyContent, (notice: PageNotice) => {
    if (notice.contentId !== contentId()) {
      return;
    }
    const {eventType, pageId, pageIds = [], thumbnailUrl} = notice;
    switch (eventType) {
      case pagesEventTypes.addPage:
        for (const id of pageIds.filter(id => !findPage(id))) {
          dispatch(actions.addContentPage(id));
        }
        break;
      case pagesEventTypes.removePage:
        onPageRemoved(pageId);
        break;
      case pagesEventTypes.updatePage:
        dispatch(actions.addContentPage(pageId));
        break;
      case pagesEventTypes.pageThumbnailUpdated:
        dispatch(actions.updatePageThumbnail({pageId, thumbnailUrl}));
        break;
    }
  });

  useSignalr(signalrEvents.onPagesRestored, (pageIds: number[]) => {
    dispatch(removeDeletedMediaPages(pageIds));
    dispatch(actions.updateContentMedia(contentId()));
  });
  useSignalr(signalrEvents.onPagesDeletedPermanently, (pageIds: number[]) =>
    dispatch(removeDeletedMediaPages(pageIds)),
  );

  const onRightsChanged = () => dispatch(actions.contentMediaFolderPermissionsChanged());
  useSignalr(signalrEvents.onPageFolderPermissionsUpdated, onRightsChanged);
  useSignalr(signalrEvents.onPageFolderPrivacyUpdated, onRightsChanged);
  return null;
};
