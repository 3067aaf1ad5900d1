import {ContentType} from './mediaTypes';
import type {ServerPage} from './page';
import {pageMapper} from './pageMapper';

const page = (more: Partial<ServerPage>): ServerPage => ({
  Id: 1,
  Name: 'Ridge',
  Order: 1,
  CreatedOn: '2026-03-01T08:30:00',
  ContentType: ContentType.Image,
  Owner: {Id: 11, Name: 'Ann'},
  FolderId: null,
  ...more,
});

const picture = 'https://files.example/a.jpg';

it.each([
  {name: 'a picture', type: ContentType.Image, url: ` ${picture} `, thumbnail: picture, icon: null},
  {name: 'a film', type: ContentType.Video, url: picture, thumbnail: picture, icon: 'play'},
  {name: 'a web page', type: ContentType.WebPage, url: picture, thumbnail: null, icon: 'web'},
  {
    name: 'a picture that others could read on the way',
    type: ContentType.Image,
    url: 'http://files.example/a.jpg',
    thumbnail: null,
    icon: null,
  },
])('$name has its picture, its icon or both', ({type, url, thumbnail, icon}) => {
  const mapped = pageMapper(page({ContentType: type, ThumbnailUrl: url}));
  expect(mapped.thumbnailUrl).toBe(thumbnail);
  expect(mapped.pageTypeIcon?.name ?? null).toBe(icon);
});

it('keeps what the pages of one document share, and reads times as UTC', () => {
  const mapped = pageMapper(
    page({PdfURL: 'https://files.example/plan.pdf?sig=1', PdfPageIndex: 2}),
  );
  expect(mapped.pdfURLOrigin).toBe('https://files.example/plan.pdf');
  expect(mapped.createdOn).toBe('2026-03-01T08:30:00.000Z');
  expect(pageMapper(page({CreatedOn: '2026-03-01T10:30:00+02:00'})).createdOn).toBe(
    mapped.createdOn,
  );
});
