/*
 * Checks which page findQuestionPage picks. The cases fix the precedence: the page of a begun
 * answer, then the chosen one, then that of the last answer, then the first page. An opened folder
 * limits the choice to its own pages.
 */
import type {SessionPage} from '@/core/records/page';
import {findQuestionPage} from './questionPage';

const SOUTH = 7;
/**
 * No page below has this folder, so opening it must give undefined.
 */
const EMPTY = 8;
const pages = [
  {pageId: 1, folderId: null},
  {pageId: 2, folderId: null},
  {pageId: 3, folderId: SOUTH},
  {pageId: 4, folderId: SOUTH},
] as SessionPage[];

// A begun answer whose page is gone gives no page at all, while a submitted one falls back to page
// 1.
it.each([
  {when: 'nothing is known', page: 1},
  {when: 'it was answered before', answeredPageId: 4, page: 4},
  {when: 'a photo was taken since', chosenPageId: 3, answeredPageId: 4, page: 3},
  {when: 'its answer was begun', begunPageId: 2, chosenPageId: 3, answeredPageId: 4, page: 2},
  {when: 'the page of the begun answer is gone', begunPageId: 9, chosenPageId: 3, page: undefined},
  {when: 'the page of the last answer is gone', answeredPageId: 9, page: 1},
  {when: 'a folder opens', chosenPageId: 2, folderId: SOUTH, page: 3},
  {when: 'the folder of its answer opens', answeredPageId: 4, folderId: SOUTH, page: 4},
  {when: 'an empty folder opens', begunPageId: 2, folderId: EMPTY, page: undefined},
  {when: 'the right folder opens after it', begunPageId: 2, folderId: null, page: 2},
  {when: 'another folder opens after it', begunPageId: 2, folderId: SOUTH, page: 3},
])('a question shows a page when $when', ({when: _, page, chosenPageId = null, ...known}) => {
  expect(findQuestionPage(pages, {chosenPageId, ...known})?.pageId).toBe(page);
});
