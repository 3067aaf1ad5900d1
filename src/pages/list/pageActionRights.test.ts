import type {SessionPage} from '@/core/records/page';
import {mayChangePage} from './pageActionRights';

const page = (pageId: number, more: object = {}) =>
  ({pageId, folderId: null, owner: {ownerId: 11}, ...more}) as SessionPage;
const plan = (pageId: number) => page(pageId, {pdfURLOrigin: 'plan.pdf'});

const all = {mayChangeAll: true, mayChangeOwn: true, isBlockedByPresenter: false, userId: 11};
const own = {...all, mayChangeAll: false};
const two = [page(1), page(2)];

it.each([
  ['one of several', two, all, true],
  ['the last one of the main folder', [page(1), page(2, {folderId: 7})], all, false],
  ['one in a folder, however few there are', [page(1, {folderId: 7})], all, true],
  ['the only document of the main folder', [plan(1), plan(2)], all, false],
  ['a document beside another page', [plan(1), plan(2), page(3)], all, true],
  ['their own', two, own, true],
  ['their own while somebody else presents', two, {...own, isBlockedByPresenter: true}, false],
  ['any, with all rights, in a call', two, {...all, isBlockedByPresenter: true}, true],
  ["somebody else's", two, {...own, userId: 12}, false],
  ['their own without the right', two, {...own, mayChangeOwn: false}, false],
])('a user may change %s: %#', (_, pages, rights, may) => {
  expect(mayChangePage(pages, pages[0], rights)).toBe(may);
});
