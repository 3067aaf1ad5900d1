import {AssetType, ContentType} from '@/core/records/mediaTypes';
import type {ServerPage} from '@/core/records/page';
import {identifyPageType, PageType} from './openedPage';

const {Image, Video, UnencodedVideo, WebPage, PointCloud, Potree, AutodeskFile} = AssetType;

const open = (contentType: number, assets: number[] | undefined) =>
  identifyPageType({
    Id: 1,
    ContentType: contentType,
    PdfURL: 'plan.pdf',
    PdfPageIndex: 3,
    Assets: assets?.map(Type => ({Type, Url: `file-${Type}`})),
  } as ServerPage);

it.each([
  ['picture', ContentType.Image, [Image], PageType.Image, 'file-1'],
  ['picture before film', ContentType.Image, [UnencodedVideo, Image], PageType.Image, 'file-1'],
  ['film', ContentType.Video, [Video, UnencodedVideo], PageType.Video, 'file-101'],
  ['film without its first file', ContentType.Video, [Video], PageType.Unknown, null],
  ['film by address', ContentType.VideoByUrl, [Video], PageType.VideoByUrl, 'file-2'],
  ['web page', ContentType.WebPage, [WebPage], PageType.WebPage, 'file-12'],
  ['drawing board', ContentType.DrawingBoard, [Image], PageType.Empty, null],
  ['plan', ContentType.LineDrawingPDF, [Image], PageType.Pdf, 'plan.pdf'],
  ['text, by its first file', ContentType.DocumentDocs, [Image, 14], PageType.Document, 'file-1'],
  ['text without a file', ContentType.DocumentDocs, [], PageType.Unknown, null],
  ['scan', ContentType.PointCloud, [PointCloud], PageType.ThreeDObject, 'file-23'],
  ['scan without a scan', ContentType.PointCloud, [Image], PageType.Image, 'file-1'],
  ['model', ContentType.AutodeskFile, [AutodeskFile], PageType.ThreeDObject, 'file-22'],
  ['report of another kind', 24, [], PageType.Unknown, null],
] as const)('a %s opens in its viewer', (_, contentType, assets, pageType, dataUrl) => {
  expect(open(contentType, [...assets])).toMatchObject({pageType, dataUrl});
});

it('knows the page of a document, and all files of a scan in parts', () => {
  expect(open(ContentType.Pdf, [])?.pdfIndex).toBe(3);
  expect(open(ContentType.Image, [Image])?.pdfIndex).toBeNull();
  expect(open(ContentType.PointCloud, [PointCloud, Potree, Potree])).toMatchObject({
    dataUrl: 'file-24',
    assetList: ['file-24', 'file-24'],
  });
  expect(open(ContentType.Image, undefined)).toBeUndefined();
});
