import type {SessionPage} from '@/core/records/page';

const pdfOriginOf = (page: SessionPage) => (page.isFakePage ? undefined : page.pdfURLOrigin);

/** How many pages of the list belong to the same document; nothing for a page without one. */
export const getPdfLength = (pages: SessionPage[], page?: SessionPage) => {
  const document = page && pdfOriginOf(page);
  return document && pages.filter(one => pdfOriginOf(one) === document).length;
};

type Rights = {
  mayChangeAll: boolean;
  mayChangeOwn: boolean;
  /** Somebody else presents in the running call. */
  isBlockedByPresenter: boolean;
  userId?: number;
};

const isInMainFolder = ({folderId}: SessionPage) => !folderId;

/** The main folder never becomes empty. The pages of one document count as one. */
const isLastInMainFolder = (pages: SessionPage[], page: SessionPage) => {
  const mainPages = pages.filter(isInMainFolder);
  return (
    isInMainFolder(page) &&
    (mainPages.length === 1 || mainPages.length === getPdfLength(mainPages, page))
  );
};

/** Whether the user may delete and move the page. */
export const mayChangePage = (pages: SessionPage[], page: SessionPage, rights: Rights) =>
  !isLastInMainFolder(pages, page) &&
  (rights.mayChangeAll ||
    (rights.mayChangeOwn && !rights.isBlockedByPresenter && page.owner.ownerId === rights.userId));
