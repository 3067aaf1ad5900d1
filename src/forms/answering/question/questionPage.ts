import type {SessionPage} from '@/core/records/page';

type Known = {
  /** On which an answer was begun that isn't submitted. */
  begunPageId?: number;
  /** The photo that was taken last, or the page that is chosen. */
  chosenPageId: number | null;
  /** Of the user's answer so far. */
  answeredPageId?: number | null;
  /** The user wants a page of this folder. */
  folderId?: number | null;
};

/** The page that a question is answered on, until the user presses another one. */
export const findQuestionPage = (
  pages: readonly SessionPage[],
  {begunPageId, chosenPageId, answeredPageId, folderId}: Known,
): SessionPage | undefined => {
  // An answer whose page is gone goes to no other one by itself.
  if (begunPageId !== undefined && !pages.some(({pageId}) => pageId === begunPageId)) {
    return undefined;
  }
  const offered = folderId === undefined ? pages : pages.filter(page => page.folderId === folderId);
  return (
    [begunPageId, chosenPageId, answeredPageId]
      .map(id => offered.find(({pageId}) => pageId === id))
      .find(Boolean) ?? offered.find(page => page.folderId === (folderId ?? null))
  );
};
