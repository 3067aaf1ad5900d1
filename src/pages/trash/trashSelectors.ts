import {createSelector} from '@reduxjs/toolkit';
import type {ContentFolder} from '@/core/records/mediaFolder';
import type {ContentPage} from '@/core/records/page';
import type {RootState} from '@/core/store/rootReducer';

export const deletedMediaFoldersSelector = (state: RootState) =>
  state.currentContentPages.mediaTrashBin.deletedMediaFolders;
export const deletedMediaPagesSelector = (state: RootState) =>
  state.currentContentPages.mediaTrashBin.deletedMediaPages;

/** What lies in a deleted folder, at any depth, and the folder itself. */
export const findInDeletedFolder = (state: RootState, folder: ContentFolder) => {
  const all = deletedMediaFoldersSelector(state);
  const folders = [folder];
  // Grows while it is gone through.
  for (const {id} of folders) {
    folders.push(...all.filter(({parentId}) => parentId === id));
  }
  const ids = new Set<number | null>(folders.map(({id}) => id));
  return {folders, pages: deletedMediaPagesSelector(state).filter(page => ids.has(page.folderId))};
};

/**
 * By name. A folder whose own parent is not in the trash lies at the top, or nobody could reach it.
 */
export const sortedMediaDeletedFoldersSelector = createSelector(
  deletedMediaFoldersSelector,
  folders => {
    const ids = new Set(folders.map(({id}) => id));
    const toShown = (folder: ContentFolder) =>
      folder.parentId === null || ids.has(folder.parentId) ? folder : {...folder, parentId: null};
    return folders.map(toShown).sort((a, b) => (a.name < b.name ? -1 : Number(a.name > b.name)));
  },
);

/** The pages of a document by their number, all others from the newest on. */
const comparePages = (one: ContentPage, other: ContentPage) => {
  const difference = (one.pdfPageIndex ?? 0) - (other.pdfPageIndex ?? 0);
  return one.order === other.order && difference !== 0 ? difference : other.pageId - one.pageId;
};

export const sortedMediaDeletedPagesSelector = createSelector(deletedMediaPagesSelector, pages =>
  [...pages].sort(comparePages),
);

/** A deleted document is handled by the first of its pages that is still there; all others by themselves. */
export const firstPagesSelector = createSelector(sortedMediaDeletedPagesSelector, pages => {
  const byDocument = new Map<string | number, ContentPage>();
  for (const page of pages) {
    const key = page.pdfURLOrigin || page.pageId;
    const first = byDocument.get(key);
    if (!first || (page.pdfPageIndex ?? 0) < (first.pdfPageIndex ?? 0)) {
      byDocument.set(key, page);
    }
  }
  return new Set(byDocument.values());
});

/** The deleted pages by the deleted folder that they lie in; null stands for the top. */
export const deletedPagesByFolderSelector = createSelector(
  sortedMediaDeletedPagesSelector,
  deletedMediaFoldersSelector,
  (pages, folders) => {
    const ids = new Set<number | null>(folders.map(({id}) => id));
    const byFolder = new Map<number | null, ContentPage[]>();
    for (const page of pages) {
      const folderId = ids.has(page.folderId) ? page.folderId : null;
      byFolder.set(folderId, [...(byFolder.get(folderId) ?? []), page]);
    }
    return byFolder;
  },
);
