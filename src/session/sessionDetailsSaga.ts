import type {Action} from '@reduxjs/toolkit';
import {put, select, takeEvery, takeLatest} from 'typed-redux-saga';
import {addNotification} from '@/core/actions/noticeActions';
import {getContentReviewsRequest} from '@/core/actions/reviewActions';
import * as session from '@/core/actions/sessionActions';
import {isOfflineModeSelector} from '@/core/selectors/appSettingsSelectors';
import {contentSelector, isContentDataInitedSelector} from '@/core/selectors/sessionSelectors';
import {guarded} from '@/core/store/workflows';
import {RENAME_ERROR_MESSAGE} from './sessionMessages';

function* initContentData() {
  const isAskedFor = yield* select(isContentDataInitedSelector);
  if (!isAskedFor && !(yield* select(isOfflineModeSelector))) {
    yield* put(session.initSessionDetails());
  }
}

/** Nobody waits for these: the session can be worked in before they come. */
function* onUpdateSessionDetails({type}: Action<string>) {
  const content = yield* select(contentSelector);
  if (content) {
    const {contentId} = content;
    // A session opens with it.
    if (type !== session.initSessionDetails.type) {
      yield* put(session.getContentReviewStatusRequest({contentId}));
    }
    yield* put(getContentReviewsRequest({contentId}));
  }
}

function* onRenameContentFailed() {
  yield* put(addNotification({text: RENAME_ERROR_MESSAGE}));
}

export function* sessionDetailsSaga() {
  yield* takeEvery(session.initSessionSuccess, guarded(initContentData));
  yield* takeLatest(
    [session.initSessionDetails, session.updateSessionDetails],
    guarded(onUpdateSessionDetails),
  );
  yield* takeEvery(session.renameContentFailed, guarded(onRenameContentFailed));
}
