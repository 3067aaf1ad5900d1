/*
 * Turns a record that still waits for its upload into the page that the viewer opens, with the
 * thumbnail's stored path as its picture. A PDF starts at index 1, anything else has null.
 */
import {getAbsoluteFilePath} from '@/core/files/storedPaths';
import {ContentType} from '@/core/records/mediaTypes';
import type {FakePage} from '@/core/records/page';
import {type OpenedPage, PageType} from './openedPage';

const typeOf = ({isVideo, contentType}: FakePage) => {
  // Asked first, so the flag wins over whatever content type the record carries.
  if (isVideo) {
    return PageType.Video;
  }
  switch (contentType) {
    case ContentType.Image:
    case ContentType.Snapshot:
      return PageType.Image;
    case ContentType.Pdf:
      return PageType.Pdf;
    default:
      return PageType.Unknown;
  }
};

/** The service doesn't know this page yet, so it opens from the phone's own file. */
export const openWaitingPage = (page: FakePage): OpenedPage => ({
  pageId: page.pageId,
  folderId: page.folderId,
  dataUrl: getAbsoluteFilePath(page.thumbnailUrl),
  pdfIndex: page.contentType === ContentType.Pdf ? 1 : null,
  name: page.name,
  pageType: typeOf(page),
  pageVideoRestoreRequested: false,
  isWaitingForUpload: true,
});
