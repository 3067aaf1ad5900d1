/*
 * Checks the rules of the trash without rendering anything: who may act on an item, where each
 * item is shown, which page stands for a PDF, and how a late answer meets a newer change. The
 * functions are called directly with small handmade states, cast because they hold only the fields
 * that are read.
 */
import * as pages from '@/core/actions/pageActions';
import type {RootState} from '@/core/store/rootReducer';
import {mediaTrashBinReducer} from './mediaTrashBinReducer';
import {removeDeletedMediaPage} from './trashActions';
import {mayChangeDeleted} from './trashRights';
import {
  deletedPagesByFolderSelector,
  firstPagesSelector,
  sortedMediaDeletedFoldersSelector,
} from './trashSelectors';

/**
 * User 11 in each case, so an ownerId of 11 means their own item and 12 somebody else's.
 */
const person = {userId: 11, isSessionOwner: false, mayChangeOwn: true, isInConference: false};
const owner = {...person, isSessionOwner: true};

// A call blocks people from their own items, but not the owner of the session. The owner may act
// on somebody else's only while mayChangeOwn is false.
it.each([
  ['their own', person, 11, true],
  ["somebody else's", person, 12, false],
  ['their own, in a call', {...person, isInConference: true}, 11, false],
  ['their own, without the right', {...person, mayChangeOwn: false}, 11, false],
  ['their own, in a call, as the owner of the session', {...owner, isInConference: true}, 11, true],
  ["somebody else's, as the owner with the right over their own", owner, 12, false],
  ["somebody else's, as the owner without it", {...owner, mayChangeOwn: false}, 12, true],
])('who may act on %s: %#', (_, who, ownerId, may) => {
  expect(mayChangeDeleted(who, ownerId)).toBe(may);
});

it('shows everything somewhere, also what lay in a folder that is still in its place', () => {
  const folder = (id: number, parentId: number | null) => ({id, parentId, name: `Folder ${id}`});
  const page = (pageId: number, folderId: number | null) => ({pageId, folderId});
  // Folder 99 is not in the trash, so what lay in it would be out of reach. Folder 3 and page 2
  // therefore move to the main level, null. Folder 2 keeps its parent 1, which is deleted too.
  const state = {
    currentContentPages: {
      mediaTrashBin: {
        deletedMediaFolders: [folder(2, 1), folder(1, null), folder(3, 99)],
        deletedMediaPages: [page(1, null), page(2, 99), page(3, 1)],
      },
    },
  } as unknown as RootState;
  const parents = sortedMediaDeletedFoldersSelector(state).map(({id, parentId}) => [id, parentId]);
  expect(parents).toEqual([
    [1, null],
    [2, 1],
    [3, null],
  ]);
  const idsIn = (folderId: number | null) =>
    deletedPagesByFolderSelector(state)
      .get(folderId)
      ?.map(({pageId}) => pageId);
  // The main level lists page 2 before page 1, the reverse of the order in the state.
  expect([idsIn(null), idsIn(1)]).toEqual([[2, 1], [3]]);
});

it('handles what is left of a document by its first page', () => {
  // Without an index there is no pdfURLOrigin either, which makes the page an ordinary one.
  const page = (pageId: number, pdfPageIndex?: number) => ({
    pageId,
    pdfPageIndex,
    pdfURLOrigin: pdfPageIndex ? 'plan.pdf' : undefined,
  });
  // The PDF has lost its page 1 from the trash, so index 2 is the lowest left and page 2 stands
  // for the document. Pages 7 and 8 both lack an origin, but must not be taken for one document.
  const deletedMediaPages = [page(3, 3), page(2, 2), page(7), page(8)];
  const state = {currentContentPages: {mediaTrashBin: {deletedMediaPages}}} as unknown as RootState;
  const ids = [...firstPagesSelector(state)].map(({pageId}) => pageId);
  // Sorted first, because only membership matters here and not the order of the set.
  expect(ids.sort()).toEqual([2, 7, 8]);
});

it('brings nothing back that was restored while the list was on its way', () => {
  const request = {contentId: 5};
  const Owner = {Id: 11, Name: 'Ann'};
  const data = [1, 2].map(Id => ({Id, Owner, Name: '', CreatedOn: '', ContentType: 10}));
  // An unknown action yields the initial state, then the three are reduced in order. The removal
  // falls between request and answer, so page 1 stays away although the answer still holds it.
  const state = [
    pages.getDeletedMediaPagesRequest(request),
    removeDeletedMediaPage(1),
    pages.getDeletedMediaPagesSuccess({request, response: {status: 200, data: data as never}}),
  ].reduce(mediaTrashBinReducer, mediaTrashBinReducer(undefined, {type: ''}));
  expect(state.deletedMediaPages.map(({pageId}) => pageId)).toEqual([2]);
});
