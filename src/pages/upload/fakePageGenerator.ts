/*
 * Builds the temporary page for a new file from the file itself and, where that says nothing, from
 * the open session and the user. It only reads the store; queueing the page is left to the caller.
 */
import {select} from 'typed-redux-saga';
import {getRelativeFilePath} from '@/core/files/storedPaths';
import {createFakeId} from '@/core/helpers/ids';
import {isInPrivateFolder} from '@/core/records/mediaFolder';
import type {FakePage, NewMediaFile} from '@/core/records/page';
import {sortedPageListSelector} from '@/core/selectors/pageSelectors';
import {contentFoldersSelector, contentSelector} from '@/core/selectors/sessionSelectors';
import {userSelector} from '@/core/selectors/userSelectors';
import {getNewestPageId} from './createPages';

/** The page that stands for a new file of the open session until the service has made its own. */
export function* fakePageGenerator(file: NewMediaFile) {
  const user = yield* select(userSelector);
  const content = yield* select(contentSelector);
  const pages = yield* select(sortedPageListSelector);
  // Whether the folder is private is noted now, as the folder may be missing from the list later.
  const folders = yield* select(contentFoldersSelector);
  // The order follows the last page: 8 after 7, and 1 in an empty session. A file with its own
  // `contentId` also brings its `documentId`, even an undefined one, so the two never come from
  // different sessions. A `newestPageId` that the file carries wins over the present one.
  const page: FakePage = {
    mime: file.mime,
    pageId: createFakeId(),
    name: file.name ?? user?.Name ?? '',
    order: (pages.at(-1)?.order ?? 0) + 1,
    createdOn: new Date().toISOString(),
    thumbnailUrl: getRelativeFilePath(file.path),
    contentType: file.contentType,
    assetType: file.assetType,
    isVideo: file.isVideo,
    owner: {ownerId: user?.Id ?? 0, name: user?.Name ?? '', avatarUrl: user?.AvatarUrl},
    isFakePage: true,
    isSnapshot: false,
    isNewFile: file.isNewFile,
    isLate: file.isLate,
    folderId: file.currentFolderId,
    folderName: file.currentFolderName,
    isFolderPrivate: isInPrivateFolder(folders, file.currentFolderId),
    contentId: file.contentId ?? content?.contentId,
    documentId: file.contentId ? file.documentId : content?.documentId,
    newestPageId: file.newestPageId ?? (yield* getNewestPageId()),
    blobAddress: file.blobAddress,
    sentAt: file.sentAt,
  };
  return page;
}
