/*
 * Carries out the work behind the page actions: refreshing the media, removing a page and loading
 * an added one. Requests go out as actions, and their answers come back as actions through the
 * store. A removal waits for its own answer, whereas a load is picked up by a separate watcher.
 * Because sessions can change in between, answers are checked against the open content before they
 * touch its pages.
 */
import type {Action} from '@reduxjs/toolkit';
import {all, call, put, select, take, takeEvery} from 'typed-redux-saga';
import {resetAppData} from '@/core/actions/appActions';
import {syncBackupFormAnswers, syncBackupFormStatuses} from '@/core/actions/backupActions';
import {addNotification} from '@/core/actions/noticeActions';
import * as actions from '@/core/actions/pageActions';
import {resetCurrentContent, updateSessionDetails} from '@/core/actions/sessionActions';
import {ApiError} from '@/core/api/apiErrors';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {signalR} from '@/core/services';
import type {RootState} from '@/core/store/rootReducer';
import {guarded} from '@/core/store/workflows';
import {updateFormQuestionStatuses} from '@/sync/backup/updateSteps';

/**
 * Returns the pages together with the contentId they belong to; removePage needs both.
 */
const pagesSelector = (state: RootState) => state.currentContentPages.pages;

function* resetPages() {
  yield* put(actions.resetContentPages());
}

function* refreshMedia() {
  const content = yield* select(contentSelector);
  // With no session open there is nothing to refresh.
  if (content) {
    const {contentId} = content;
    yield* put(actions.getContentMediaRequest({contentId}));
    yield* put(actions.getContentMediaFoldersRequest({contentId}));
    // Answers are given on pages.
    yield* put(syncBackupFormStatuses());
    yield* put(syncBackupFormAnswers());
    yield* call(updateFormQuestionStatuses);
  }
}

/** Also when somebody else was quicker, or the answer to an earlier try was lost. */
const isGone = (answer: Action) =>
  actions.removePageSuccess.match(answer) ||
  (actions.removePageFailed.match(answer) &&
    answer.payload.error instanceof ApiError &&
    answer.payload.error.response?.status === 404);

/** The page goes at once, and comes back when the service refuses. */
function* removePage({payload}: ReturnType<typeof actions.removeContentPage>) {
  const {contentId, pageId} = payload;
  const before = yield* select(pagesSelector);
  yield* put(actions.removeContentPageFromState(pageId));
  // The difference between the two snapshots is what was taken out. Before A, B, C and after A, C,
  // a refusal returns B. Pages are compared by reference, so the ones left alone must keep their
  // objects.
  const after = yield* select(pagesSelector);

  // Several removals can run at once, so an answer counts only for its own pageId. A reset of the
  // app's data ends the wait as well; neither branch below matches it, and the saga finishes
  // quietly.
  const isOwnAnswer = (action: Action) =>
    resetAppData.match(action) ||
    ((actions.removePageSuccess.match(action) || actions.removePageFailed.match(action)) &&
      action.payload.request.pageId === pageId);
  // The take stands before the put, so it is already listening when the request goes out and can't
  // miss an answer given at once.
  const {answer} = yield* all({
    answer: take(isOwnAnswer),
    request: put(actions.removePageRequest({pageId})),
  });

  if (isGone(answer)) {
    // Not awaited: the page is gone here also when the hub is away.
    void signalR.notifyPageDeleted(contentId, pageId);
  } else if (actions.removePageFailed.match(answer)) {
    const current = yield* select(pagesSelector);
    // If another session has been opened meanwhile, the page isn't put among that session's pages;
    // the notice is shown all the same.
    if (current.contentId === before.contentId) {
      const kept = new Set(after.pageList);
      yield* put(actions.returnContentPages(before.pageList.filter(page => !kept.has(page))));
    }
    yield* put(addNotification({text: getServiceMessage(answer.payload.error)}));
  }
}

function* addPage({payload: pageId}: ReturnType<typeof actions.addContentPage>) {
  // Travels with the request, so that onPageLoaded can tell which session the page was asked for.
  const contentId = (yield* select(contentSelector))?.contentId;
  yield* put(actions.getPageRequest({pageId, contentId}));
}

function* onPageLoaded({payload}: ReturnType<typeof actions.getPageSuccess>) {
  const {onOpen, contentId} = payload.request;
  const isOfOpenSession = (yield* select(contentSelector))?.contentId === contentId;
  // Answers to requests marked with onOpen aren't added here, nor are pages of a session that is
  // no longer the open one.
  if (!onOpen && isOfOpenSession) {
    yield* put(actions.addContentPageToState(payload.response.data));
  }
}

/** Keeps the open session's pages as the service has them. */
export function* contentMediaSaga() {
  // takeEvery starts a new run for each action without stopping earlier ones, so removing two
  // pages quickly gives two independent waits.
  yield* takeEvery(resetCurrentContent, guarded(resetPages));
  yield* takeEvery([actions.updateContentMedia, updateSessionDetails], guarded(refreshMedia));
  yield* takeEvery(actions.removeContentPage, guarded(removePage));
  yield* takeEvery(actions.addContentPage, guarded(addPage));
  yield* takeEvery(actions.getPageSuccess, guarded(onPageLoaded));
}
