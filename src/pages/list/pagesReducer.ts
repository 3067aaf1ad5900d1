import {createReducer} from '@reduxjs/toolkit';
import {initApp} from '@/core/actions/appActions';
import {deleteSessionFolder} from '@/core/actions/folderActions';
import * as actions from '@/core/actions/pageActions';
import {initSessionSuccess} from '@/core/actions/sessionActions';
import type {ContentPage, ServerPage} from '@/core/records/page';
import {getThumbnailUrl, pageListMapper} from '@/core/records/pageMapper';
import {withLateAnswers} from '@/core/store/withLateAnswers';

export type PagesState = {
  /** The session that the pages belong to. */
  contentId: number | null;
  /** What the service holds. Pages that wait for their upload stand in their queue. */
  pageList: ContentPage[];
  initialized: boolean;
  isPagesRefreshing: boolean;
  /** The upload that is running; '' when none is. */
  fileUploaderId: string;
};

const initialState: PagesState = {
  contentId: null,
  pageList: [],
  initialized: false,
  isPagesRefreshing: false,
  fileUploaderId: '',
};

/** A changed page goes to the end. Where it shows is decided by its `order`. */
const put = (state: PagesState, ...pages: ContentPage[]) => {
  const ids = new Set(pages.map(({pageId}) => pageId));
  state.pageList = [...state.pageList.filter(({pageId}) => !ids.has(pageId)), ...pages];
};

/** Its small picture can have come before the page itself. */
const putServerPages = (state: PagesState, pages: ServerPage[]) => {
  const known = new Map(state.pageList.map(page => [page.pageId, page.thumbnailUrl]));
  put(
    state,
    ...pageListMapper(pages).map(page => ({
      ...page,
      thumbnailUrl: page.thumbnailUrl ?? known.get(page.pageId) ?? null,
    })),
  );
};

const change = (state: PagesState, id: number, getChange: (page: ContentPage) => object) => {
  const page = state.pageList.find(({pageId}) => pageId === id);
  if (page) {
    put(state, {...page, ...getChange(page)});
  }
};

/** The pages of one document go together. */
const remove = (state: PagesState, id: number) => {
  const page = state.pageList.find(({pageId}) => pageId === id);
  const document = page?.pdfPageIndex ? page.pdfURLOrigin : undefined;
  if (page) {
    state.pageList = state.pageList.filter(({pageId, pdfURLOrigin}) =>
      document ? pdfURLOrigin !== document : pageId !== id,
    );
  }
};

const reducePages = createReducer(initialState, builder => {
  builder
    // Loading. An answer may come when another session is open, or nobody is signed in any more.
    .addCase(actions.getContentMediaRequest, (state, {payload}) => {
      state.contentId = payload.contentId;
      state.isPagesRefreshing = true;
    })
    .addCase(actions.getContentMediaSuccess, (state, {payload: {request, response}}) => {
      if (state.contentId === request.contentId) {
        state.pageList = pageListMapper(response.data);
        state.isPagesRefreshing = false;
      }
    })
    .addCase(actions.getContentMediaFailed, (state, {payload: {request}}) => {
      if (state.contentId === request.contentId) {
        state.isPagesRefreshing = false;
      }
    })
    .addCase(initSessionSuccess, state => {
      state.initialized = true;
    })
    .addCase(actions.resetContentPages, () => initialState)
    // Stored by an app that ended during a request or an upload.
    .addCase(initApp, state => {
      state.isPagesRefreshing = false;
      state.fileUploaderId = '';
    })

    // New pages
    .addCase(actions.addContentPageToState, (state, {payload}) => putServerPages(state, [payload]))
    // A waiting page goes up for the session in which it was taken, whichever is open by then.
    .addCase(actions.addFilesSuccess, (state, {payload: {newPageList, fakePageData}}) => {
      if ((fakePageData.contentId ?? state.contentId) === state.contentId) {
        putServerPages(state, newPageList);
      }
    })
    .addCase(actions.returnContentPages, (state, {payload}) => put(state, ...payload))
    .addCase(actions.setFileUploaderId, (state, {payload}) => {
      state.fileUploaderId = payload;
    })
    .addCase(actions.resetFileUploaderId, state => {
      state.fileUploaderId = '';
    })

    // Changes
    .addCase(actions.renamePage, (state, {payload}) =>
      change(state, payload.pageId, () => ({name: payload.pageName})),
    )
    .addCase(actions.updatePageThumbnail, (state, {payload}) =>
      change(state, payload.pageId, ({contentType}) => ({
        thumbnailUrl: getThumbnailUrl(contentType, payload.thumbnailUrl),
      })),
    )
    .addCase(actions.updatePageFolderId, (state, {payload}) => {
      const ids = new Set(payload.pageIds);
      for (const page of state.pageList) {
        if (ids.has(page.pageId)) {
          page.folderId = payload.folderId;
        }
      }
    })

    // Gone
    .addCase(actions.removeContentPageFromState, (state, {payload}) => remove(state, payload))
    // A list that was asked for before the service had deleted it may have brought it back.
    .addCase(actions.removePageSuccess, (state, {payload}) => remove(state, payload.request.pageId))
    .addCase(deleteSessionFolder, (state, {payload}) => {
      state.pageList = state.pageList.filter(({folderId}) => folderId !== payload);
    });
});

export const pagesReducer = withLateAnswers(reducePages, [
  {
    request: actions.getContentMediaRequest,
    success: actions.getContentMediaSuccess,
    failed: actions.getContentMediaFailed,
    changes: [
      actions.addContentPageToState,
      actions.addFilesSuccess,
      actions.returnContentPages,
      actions.renamePage,
      actions.updatePageThumbnail,
      actions.updatePageFolderId,
      actions.removeContentPageFromState,
      actions.removePageSuccess,
      deleteSessionFolder,
    ],
  },
]);
