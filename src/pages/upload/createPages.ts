import {call, put, select} from 'typed-redux-saga';
import {changePageInPagesQueue} from '@/core/actions/queueActions';
import {apiFetch} from '@/core/api/apiFetch';
import {canSucceedLater, fetchRetry, mayStillAct} from '@/core/api/fetchRetry';
import {ContentType} from '@/core/records/mediaTypes';
import type {FakePage, ServerPage} from '@/core/records/page';
import {pageListSelector} from '@/core/selectors/pageSelectors';
import {relatedPageIdsSelector} from '@/core/selectors/queuesSelectors';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {saveStateSurely} from '@/core/store/saveState';
import {callWhileWanted} from '@/core/store/workflows';
import {UploadFailure} from '@/sync/upload/uploadTypes';
import {pageRequests} from '../pageRequests';

type PageWithFiles = ServerPage & {Assets?: {Url?: string}[]};

const isAt = (address: string) => (url: string | null | undefined) =>
  url?.replace(/\?.*$/s, '') === address;

type Creation = {
  contentId: number;
  /** Of the uploaded file. */
  address: string;
  /** Not the page's `owner`: that is empty when the sign-in was lost while the camera was open. */
  userId?: number;
  newestPageId?: number;
};

/** The pages that the service has already made of an uploaded file. */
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

const getRequest = (page: FakePage, {contentId, address}: Creation, documentId?: number) => {
  const timeZoneOffset = -new Date(page.createdOn).getTimezoneOffset();
  const {folderId, name, contentType, assetType, position} = page;
  return contentType === ContentType.Pdf
    ? pageRequests.addPDFRequest({contentId, timeZoneOffset, folderId, url: address, name})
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
            Url: address,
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

/** With `tries` 0 the pages are only looked for. */
function* askForPages(page: FakePage, address: string, tries?: number) {
  const content = yield* select(contentSelector);
  const wasSent = page.blobAddress === address;
  const creation: Creation = {
    contentId: page.contentId ?? content?.contentId ?? 0,
    address,
    userId: yield* select(currentUserIdSelector),
    // Its session may not be loaded any more: then only the page itself knows what was there before.
    newestPageId: wasSent
      ? page.newestPageId
      : Math.max(page.newestPageId ?? 0, yield* getNewestPageId()),
  };
  const documentId = page.contentId ? page.documentId : content?.documentId;
  const request = getRequest(page, creation, documentId);
  const sentAt = wasSent ? (page.sentAt ?? 0) : undefined;
  if (tries !== 0 && !mayStillAct(request, sentAt)) {
    // On the disk before it leaves: the next run, or the next start of the app, must look for it first.
    const {newestPageId} = creation;
    const sending = {blobAddress: address, newestPageId, sentAt: Date.now()};
    yield* put(changePageInPagesQueue({pageId: page.pageId, ...sending}));
    yield* call(saveStateSurely);
  }
  return yield* callWhileWanted(signal =>
    fetchRetry<ServerPage | ServerPage[]>(request, {
      tries,
      findResult: () => findPages(creation, signal),
      sentAt,
      // With the next run.
      comesBack: true,
      signal,
    }),
  );
}

/** Lets the service make a page of an uploaded file, or several of a document. Exactly once. */
export function* createPages(page: FakePage, address: string) {
  const result = yield* askForPages(page, address);
  const pages = result.isError ? [] : [result.data].flat();
  if (pages.length === 0) {
    const isUploadPostponed = result.isError === true && canSucceedLater(result);
    throw new UploadFailure('Cannot create page', {
      isWarning: isUploadPostponed,
      isUploadPostponed,
      errorMessage: result.errorMessage,
    });
  }
  return pages;
}

/** What came of a page that was sent and then deleted. Fails until the service can tell. */
export function* findMadePages(page: FakePage) {
  const result = yield* askForPages(page, page.blobAddress ?? '', 0);
  if (!result.isError) {
    return [result.data].flat();
  }
  if (result.sentAt !== undefined) {
    throw new UploadFailure('Nobody knows yet', {isWarning: true, isUploadPostponed: true});
  }
  return undefined;
}
