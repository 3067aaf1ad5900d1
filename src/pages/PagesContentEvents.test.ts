import type {RootState} from '@/core/store/rootReducer';
import {pageEvents} from './PagesContentEvents';

jest.mock('@/core/services', () => ({signalR: {}}));

const state = {
  session: {content: {contentId: 101}, queues: {pagesQueue: []}},
  currentContentPages: {pages: {pageList: [{pageId: 1}]}},
} as unknown as RootState;

it.each([
  [
    'new pages, one of them known',
    {eventType: 100, pageIds: [1, 2, 3]},
    ['ADD_CONTENT_PAGE', 2],
    ['ADD_CONTENT_PAGE', 3],
  ],
  ['new pages that nobody names', {eventType: 100}],
  ['a changed page', {eventType: 300, pageId: 1}, ['ADD_CONTENT_PAGE', 1]],
  [
    'a deleted page',
    {eventType: 200, pageId: 1},
    ['REMOVE_CONTENT_PAGE_FROM_STATE', 1],
    ['ADD_DELETED_MEDIA_PAGE', {pageId: 1}],
    ['UPDATE_FORM_ON_DELETE_PAGE', undefined],
  ],
  [
    'a deleted page that isn’t listed, or not yet',
    {eventType: 200, pageId: 7},
    ['REMOVE_CONTENT_PAGE_FROM_STATE', 7],
  ],
  ['another session', {eventType: 300, pageId: 1, contentId: 102}],
])('%s', (_, notice, ...expected) => {
  const actions = pageEvents.onNotifyContent?.(state, {contentId: 101, ...notice});
  expect(actions?.map(({type, payload}) => [type, payload])).toEqual(expected);
});
