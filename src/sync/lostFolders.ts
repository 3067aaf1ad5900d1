/*
 * Lets failed pages whose folder is gone go up into the main gallery instead, once the user
 * agrees.
 */
import {call, put, select} from 'typed-redux-saga';
import {changePageInPagesQueue} from '@/core/actions/queueActions';
import {askUser} from '@/core/helpers/askUser';
import type {FakePage} from '@/core/records/page';
import {failedToUploadPagesListSelector} from '@/core/selectors/queuesSelectors';
import {oneOfMany} from '@/core/store/workflows';
import {FOLDER_GONE_MESSAGE} from './syncMessages';

/**
 * Spread over a page as one change: without the last field it would keep its mark and be asked
 * about again.
 */
const mainGallery = {
  folderId: null,
  folderName: undefined,
  isFolderPrivate: false,
  isFolderGone: false,
};

export function* moveToMainGallery(pages: FakePage[]) {
  for (const {pageId} of pages) {
    yield* put(oneOfMany(changePageInPagesQueue({pageId, ...mainGallery})));
  }
}

/** The service takes nothing for a folder that is gone, however often it is tried. */
export function* askForLostFolders() {
  const failed = yield* select(failedToUploadPagesListSelector);
  const pages = failed.map(({page}) => page).filter(({isFolderGone}) => isFolderGone);
  // With no such page nobody is asked; after a refusal the pages keep their folder and their mark.
  if (pages.length > 0 && (yield* call(askUser, {message: FOLDER_GONE_MESSAGE}))) {
    yield* moveToMainGallery(pages);
  }
}
