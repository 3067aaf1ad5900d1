/*
 * Keeps the deleted folders and pages of one session in step with the service and with what the
 * user and others do meanwhile. A request notes its session, and an answer is taken only if that
 * session is still the noted one. Between loads, single actions add or drop entries without asking
 * the service again. The inner reducer handles each action by itself; the wrapper at the end
 * reconciles an answer with changes made while it was on its way.
 */
import {createReducer} from '@reduxjs/toolkit';
import * as actions from '@/core/actions/pageActions';
import {resetCurrentContent} from '@/core/actions/sessionActions';
import {type ContentFolder, folderListMapper} from '@/core/records/mediaFolder';
import type {ContentPage} from '@/core/records/page';
import {pageListMapper} from '@/core/records/pageMapper';
import {withLateAnswers} from '@/core/store/withLateAnswers';
import * as trash from './trashActions';

/** What was deleted from the open session and can still be restored. */
export type MediaTrashBinState = {
  /** The session that was asked about last. */
  contentId?: number;
  deletedMediaFolders: ContentFolder[];
  deletedMediaPages: ContentPage[];
  /** Until its pages have come once, nobody knows whether the trash is empty. */
  pagesAre?: 'awaited' | 'known' | 'unavailable';
};

/**
 * Has no contentId, so after a reset a late answer matches no session and is dropped.
 */
const initialState: MediaTrashBinState = {deletedMediaFolders: [], deletedMediaPages: []};

type State = MediaTrashBinState;

/**
 * The predicate names what stays, so removals below are written as "not equal". An id that is not
 * in the list changes nothing.
 */
const keepFolders = (state: State, isKept: (folder: ContentFolder) => boolean) => {
  state.deletedMediaFolders = state.deletedMediaFolders.filter(isKept);
};

/**
 * Removing by pdfURLOrigin takes all pages of a document at once. It needs a page that has one:
 * pages without it share the value undefined and would go together.
 */
const keepPages = (state: State, isKept: (page: ContentPage) => boolean) => {
  state.deletedMediaPages = state.deletedMediaPages.filter(isKept);
};

/** The hub tells a deletion also to the phone that sent it. */
const addPages = (state: State, pages: ContentPage[]) => {
  // A set, so that each old page is checked with one lookup however many are added.
  const ids = new Set(pages.map(({pageId}) => pageId));
  // Old copies go before the new ones are pushed, or a page told twice would be listed twice. With
  // pages 1 and 2 present, adding 2 and 3 gives 1, 2, 3 with the newer 2.
  keepPages(state, ({pageId}) => !ids.has(pageId));
  state.deletedMediaPages.push(...pages);
};

const reduceTrash = createReducer(initialState, builder => {
  builder
    .addCase(resetCurrentContent, () => initialState)

    // An answer may come when another session is open, or nobody is signed in any more.
    .addCase(actions.getDeletedMediaFoldersRequest, (state, {payload}) => {
      // Folders and pages share this one id, so both have to be requested for the same session.
      state.contentId = payload.contentId;
    })
    .addCase(actions.getDeletedMediaFoldersSuccess, (state, {payload: {request, response}}) => {
      // If session 5 was asked and then session 6, the answer for 5 is ignored and can't replace
      // the folders of 6.
      if (state.contentId === request.contentId) {
        state.deletedMediaFolders = folderListMapper(response.data);
      }
    })
    .addCase(actions.addDeletedMediaFolder, (state, {payload}) => {
      // Makes adding repeatable: a folder that is already there is replaced and moves to the end.
      keepFolders(state, ({id}) => id !== payload.id);
      state.deletedMediaFolders.push(payload);
    })
    .addCase(trash.removeDeletedMediaFolder, (state, {payload}) =>
      keepFolders(state, ({id}) => id !== payload),
    )
    .addCase(trash.restoreAllDeletedMediaFolders, (state, {payload}) =>
      keepFolders(state, ({userId}) => userId !== payload),
    )

    .addCase(actions.getDeletedMediaPagesRequest, (state, {payload}) => {
      state.contentId = payload.contentId;
      // A reload keeps 'known', so an empty trash doesn't flicker back to the spinner. After
      // 'unavailable' a new request does return to 'awaited'.
      if (state.pagesAre !== 'known') {
        state.pagesAre = 'awaited';
      }
    })
    .addCase(actions.getDeletedMediaPagesFailed, state => {
      // Pages that have come once stay usable when a later reload fails; only a first load ends as
      // 'unavailable'.
      if (state.pagesAre === 'awaited') {
        state.pagesAre = 'unavailable';
      }
    })
    .addCase(actions.getDeletedMediaPagesSuccess, (state, {payload: {request, response}}) => {
      if (state.contentId === request.contentId) {
        state.deletedMediaPages = pageListMapper(response.data);
        // Set together with the pages, so an empty list now really means an empty trash.
        state.pagesAre = 'known';
      }
    })
    .addCase(actions.addDeletedMediaPage, (state, {payload}) => addPages(state, [payload]))
    .addCase(trash.addDeletedMediaPages, (state, {payload}) => addPages(state, payload))
    .addCase(trash.removeDeletedMediaPage, (state, {payload}) =>
      keepPages(state, ({pageId}) => pageId !== payload),
    )
    .addCase(trash.removeDeletedMediaPages, (state, {payload}) =>
      keepPages(state, ({pageId}) => !payload.includes(pageId)),
    )
    .addCase(trash.removeDeletedPdfMediaPages, (state, {payload}) =>
      keepPages(state, ({pdfURLOrigin}) => pdfURLOrigin !== payload.pdfURLOrigin),
    )
    .addCase(trash.restoreAllDeletedMediaPages, (state, {payload}) =>
      keepPages(state, ({owner}) => owner.ownerId !== payload),
    );
});

/**
 * Each group names the actions that alter its list while a request is open. If page 1 is removed
 * after the request and the answer still holds 1 and 2, only 2 remains. A new action that changes
 * a list belongs in its group too, or an older answer could undo it.
 */
export const mediaTrashBinReducer = withLateAnswers(reduceTrash, [
  {
    request: actions.getDeletedMediaFoldersRequest,
    success: actions.getDeletedMediaFoldersSuccess,
    failed: actions.getDeletedMediaFoldersFailed,
    changes: [
      actions.addDeletedMediaFolder,
      trash.removeDeletedMediaFolder,
      trash.restoreAllDeletedMediaFolders,
    ],
  },
  {
    request: actions.getDeletedMediaPagesRequest,
    success: actions.getDeletedMediaPagesSuccess,
    failed: actions.getDeletedMediaPagesFailed,
    changes: [
      actions.addDeletedMediaPage,
      trash.addDeletedMediaPages,
      trash.removeDeletedMediaPage,
      trash.removeDeletedMediaPages,
      trash.removeDeletedPdfMediaPages,
      trash.restoreAllDeletedMediaPages,
    ],
  },
]);
