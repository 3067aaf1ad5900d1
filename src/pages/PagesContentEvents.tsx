import {updateFormOnDeletePage} from '@/core/actions/formActions';
import * as actions from '@/core/actions/pageActions';
import {HubEvents, type HubEventTable} from '@/core/hub/HubEvents';
import {pagesEventTypes} from '@/core/hub/pagesEventTypes';
import {pageListSelector} from '@/core/selectors/pageSelectors';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import type {RootState} from '@/core/store/rootReducer';
import {removeDeletedMediaPages} from './trash/trashActions';

type PageNotice = {
  contentId: number;
  /** One of `pagesEventTypes`. */
  eventType: number;
  pageId: number;
  pageIds?: number[];
  thumbnailUrl: string;
};

const findPage = (state: RootState, id: number) =>
  pageListSelector(state).find(({pageId}) => pageId === id);

const removePage = (state: RootState, pageId: number) => {
  const page = findPage(state, pageId);
  return [
    // Also from a list that is still on its way.
    actions.removeContentPageFromState(pageId),
    ...(page && !page.isFakePage
      ? [actions.addDeletedMediaPage(page), updateFormOnDeletePage()]
      : []),
  ];
};

const onNotice = (state: RootState, notice: PageNotice) => {
  const {contentId, eventType, pageId, pageIds = [], thumbnailUrl} = notice;
  if (contentId !== contentSelector(state)?.contentId) {
    return [];
  }
  switch (eventType) {
    case pagesEventTypes.addPage:
      return pageIds.filter(id => !findPage(state, id)).map(id => actions.addContentPage(id));
    case pagesEventTypes.removePage:
      return removePage(state, pageId);
    case pagesEventTypes.updatePage:
      return [actions.addContentPage(pageId)];
    case pagesEventTypes.pageThumbnailUpdated:
      return [actions.updatePageThumbnail({pageId, thumbnailUrl})];
    default:
      return [];
  }
};

const onRightsChanged = () => [actions.contentMediaFolderPermissionsChanged()];

export const pageEvents: HubEventTable = {
  onNotifyContent: onNotice,
  onPagesRestored: (state, pageIds) => [
    removeDeletedMediaPages(pageIds),
    actions.updateContentMedia(contentSelector(state)?.contentId),
  ],
  onPagesDeletedPermanently: (_, pageIds) => [removeDeletedMediaPages(pageIds)],
  onPageNameChanged: (_, pageId: number, pageName: string) => [
    actions.renamePage({pageId, pageName}),
  ],
  onPageFolderPermissionsUpdated: onRightsChanged,
  onPageFolderPrivacyUpdated: onRightsChanged,
};

/** Keeps the open session's pages in step with what others do. */
export const PagesContentEvents = () => <HubEvents table={pageEvents} />;
