/*
 * Checks how the details of a page are gathered from its files and how its two times are written.
 */
import type {ServerPage} from '@/core/records/page';
import {setTimeZone} from '@/testing/setTimeZone';
import {pageAssetsMapper} from './pageAssetsMapper';
import {toCaptureTime, toUploadTime} from './pageTimes';

// Keeps the zone set in one test from reaching the next.
afterEach(() => setTimeZone());

it('takes place and time of a page from the first file that has them', () => {
  const Assets = [
    {Type: 1, Url: 'a', Latitude: 50, Longitude: 0, OriginalCreatedOn: ''},
    {Type: 1, Url: 'b', Latitude: 50, Longitude: 8},
    {Type: 1, Url: 'c', Latitude: 51, Longitude: 9, OriginalCreatedOn: '2024-01-05T14:05:00Z'},
  ];
  // In file a the longitude 0 and the empty time both count as missing, so b gives the place and c
  // the time.
  expect(pageAssetsMapper({Assets} as ServerPage)).toMatchObject({
    coords: {latitude: 50, longitude: 8},
    originalCreatedOn: '2024-01-05T14:05:00Z',
  });
  expect(pageAssetsMapper({} as ServerPage)).toMatchObject({coords: null, originalCreatedOn: null});
});

it('writes the times of a page, the capture in UTC', () => {
  // Berlin is an hour ahead of UTC in January, so a capture written in local time would read 03:05
  // PM.
  setTimeZone('Europe/Berlin');
  for (const time of ['2024-01-05T14:05:00Z', '2024-01-05T14:05:00']) {
    expect(toCaptureTime(time)).toBe('Fri, Jan 05, 2024, 02:05 PM');
  }
  expect(toCaptureTime('no time')).toBe('Not Available');
  // Without a zone it is the phone's own time.
  expect(toUploadTime('2024-01-05T14:05:00')).toMatch(
    /^Fri, Jan 05, 2024, 02:05 PM \(UTC [+-]\d\d:\d\d\)$/,
  );
});
