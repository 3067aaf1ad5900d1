import {call, put, select} from 'typed-redux-saga';
import {changePageInPagesQueue} from '@/core/actions/queueActions';
import {apiFetch} from '@/core/api/apiFetch';
import {canSucceedLater, type FetchRetryResult, fetchRetry} from '@/core/api/fetchRetry';
import {ContentType} from '@/core/records/mediaTypes';
import type {FakePage, ServerPage} from '@/core/records/page';
import {pageListSelector} from '@/core/selectors/pageSelectors';
import {relatedPageIdsSelector} from '@/core/selectors/queuesSelectors';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {saveStateSurely} from '@/core/store/saveState';
import {UploadFailure} from '@/sync/upload/uploadTypes';
import {pageRequests} from '../pageRequests';

type PageWithFiles = ServerPage & {Assets?: {Url?: string}[]};

const isAt = (address: string) => (url: string | null | undefined) =>
  url?.replace(/\?.*$/s, '') === address;

type Creation = {
  contentId: number;
  /** Of the uploaded file. */
  address: string;
  /** Who sends it. A page whose user lost the sign-in while the camera was open doesn't know him. */
  userId?: number;
  newestPageId?: number;
};

/**
 * The pages that the service has already made of an uploaded file. The answer to their creation can
 * be lost; asked again, the service would make them twice.
 */
const findPages = async (
  {contentId, address, userId, newestPageId = 0}: Creation,
  signal?: AbortSignal,
): Promise<ServerPage[] | undefined> => {
  const isFile = isAt(address);
  const {data} = await apiFetch<ServerPage[]>({
    data: pageRequests.getContentMediaRequest({contentId}),
    signal,
  });
  const candidates = data
    .filter(({Id, Owner}) => Id > newestPageId && Owner.Id === userId)
    .sort((one, other) => other.Id - one.Id);
  const document = candidates.filter(({PdfURL}) => isFile(PdfURL));
  if (document.length > 0) {
    return document.reverse();
  }
  for (const page of candidates.filter(({PdfURL}) => !PdfURL)) {
    const {data: whole} = await apiFetch<PageWithFiles>({
      data: pageRequests.getPageRequest({pageId: page.Id}),
      signal,
    });
    if (whole.Assets?.some(({Url}) => isFile(Url))) {
      return [page];
    }
  }
  return undefined;
};

/** Of a file that went up before. */
export function* findMadePages({contentId = 0, blobAddress = '', newestPageId}: FakePage) {
  const userId = yield* select(currentUserIdSelector);
  return yield* call(findPages, {contentId, address: blobAddress, userId, newestPageId});
}

const getCreation = (page: FakePage, contentId: number, documentId?: number) => (url: string) => {
  const timeZoneOffset = -new Date(page.createdOn).getTimezoneOffset();
  const {folderId, name, contentType, assetType, position} = page;
  return contentType === ContentType.Pdf
    ? pageRequests.addPDFRequest({contentId, timeZoneOffset, folderId, url, name})
    : pageRequests.createPageRequest({
        ContentId: contentId,
        DocumentId: documentId,
        ContentType: contentType,
        TimeZoneOffset: timeZoneOffset,
        Description: '',
        Name: '',
        Type: 0,
        Assets: [
          {
            Type: assetType,
            Url: url,
            Latitude: position?.latitude ?? null,
            Longitude: position?.longitude ?? null,
          },
        ],
        FolderId: folderId,
      });
};

/** Pages that the service makes from now on have higher ids. */
export function* getNewestPageId() {
  const pages = yield* select(pageListSelector);
  const made = yield* select(relatedPageIdsSelector);
  const ids = pages.flatMap(({isFakePage, pageId}) => (isFakePage ? [] : [pageId]));
  return [...ids, ...made.values()].reduce<number>((newest, id) => Math.max(newest, id ?? 0), 0);
}

const toFailure = (result: FetchRetryResult) => {
  const isUploadPostponed = canSucceedLater(result);
  return new UploadFailure('Cannot create page', {
    isWarning: isUploadPostponed,
    isUploadPostponed,
    errorMessage: result.errorMessage,
  });
};

/** Lets the service make a page of an uploaded file, or several of a document. Exactly once. */
export function* createPages(page: FakePage, address: string) {
  const content = yield* select(contentSelector);
  const contentId = page.contentId ?? content?.contentId ?? 0;
  const documentId = page.contentId ? page.documentId : content?.documentId;
  const isSecondTry = page.blobAddress === address;
  // Its session may not be loaded any more: then only the page itself knows what was there before.
  const newestPageId = isSecondTry
    ? page.newestPageId
    : Math.max(page.newestPageId ?? 0, yield* getNewestPageId());
  const userId = yield* select(currentUserIdSelector);
  const controller = new AbortController();
  const {signal} = controller;
  const findResult = () => findPages({contentId, address, userId, newestPageId}, signal);
  try {
    if (!isSecondTry) {
      yield* put(changePageInPagesQueue({pageId: page.pageId, blobAddress: address, newestPageId}));
      yield* call(saveStateSurely);
    }
    const request = getCreation(page, contentId, documentId)(address);
    const result = yield* call(fetchRetry<ServerPage | ServerPage[]>, request, {
      findResult,
      mayBeDone: isSecondTry,
      signal,
    });
    if (result.isError) {
      throw toFailure(result);
    }
    const pages = [result.data].flat();
    if (pages.length === 0) {
      throw new UploadFailure('Cannot create page', {isWarning: false, isUploadPostponed: false});
    }
    return pages;
  } finally {
    // Nothing may be yielded here: whoever delegates to a cancelled generator would go on after it.
    controller.abort();
  }
}
