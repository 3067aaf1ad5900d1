import {setTimeZone} from '@/testing/setTimeZone';
import {allMediaFilters, getGroupedContentTypes, MediaFilter} from './mediaFilters';
import {mediaPageMapper, withDays} from './mediaPage';

beforeEach(() => {
  setTimeZone('Europe/Helsinki');
  jest.useFakeTimers({now: new Date('2025-03-05T12:00:00Z')});
});
afterEach(() => {
  jest.useRealTimers();
  setTimeZone();
});

it('names each local day once, above its pages', () => {
  const times = [
    '2025-03-05T11:00:00Z',
    '2025-03-04T22:30:00',
    '2025-03-04T21:30:00',
    '2025-03-02T23:30:00Z',
    '2025-03-02T22:30:00Z',
  ];
  const pages = times.map((PageCreatedOn, PageId) =>
    mediaPageMapper({PageId, PageCreatedOn, PageContentType: 10, ContentId: 1}),
  );
  expect(withDays(pages).map(row => (typeof row === 'string' ? row : row.pageId))).toEqual([
    'Today',
    0,
    1,
    'Yesterday',
    2,
    'Mar 03, 2025',
    3,
    4,
  ]);
});

it('asks for kinds only when some are left out', () => {
  expect(getGroupedContentTypes(allMediaFilters)).toEqual([]);
  const withoutFilms = allMediaFilters.filter(filter => filter !== MediaFilter.Video);
  expect(getGroupedContentTypes(withoutFilms)).toHaveLength(15);
});
