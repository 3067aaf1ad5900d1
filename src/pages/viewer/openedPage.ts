import {AssetType, ContentType} from '@/core/records/mediaTypes';
import type {ServerPage, ServerPageAsset} from '@/core/records/page';

/** Which viewer a page needs. */
export enum PageType {
  Unknown = 0,
  Empty = 1,
  Image = 2,
  Video = 3,
  Pdf = 4,
  WebPage = 5,
  VideoByUrl = 6,
  Document = 7,
  ThreeDObject = 8,
}

/** A page as the viewer shows it. */
export type OpenedPage = {
  pageId: number;
  height?: number | null;
  width?: number | null;
  folderId: number | null;
  /** What the viewer shows; null when there is nothing to fetch. */
  dataUrl: string | null;
  /** The page of a document, from 1. */
  pdfIndex: number | null;
  name: string;
  pageType: PageType;
  pageVideoRestoreRequested: boolean;
  /** The files of a point cloud that consists of many. */
  assetList?: string[];
  /** Only this phone has it so far: nobody can draw on it. */
  isWaitingForUpload?: boolean;
};

export const isDrawnOn = (page?: OpenedPage | null): page is OpenedPage =>
  page?.pageType === PageType.Empty || page?.pageType === PageType.Image;

type Shown = Pick<OpenedPage, 'pageType' | 'dataUrl'> & Partial<OpenedPage>;

const findAsset = (assets: ServerPageAsset[], ...types: number[]) =>
  assets.find(({Type}) => types.includes(Type));

const showAsset = (pageType: PageType, asset?: ServerPageAsset): Shown | undefined =>
  asset && {pageType, dataUrl: asset.Url};

const showByContent = (page: ServerPage, assets: ServerPageAsset[]): Shown | undefined => {
  switch (page.ContentType) {
    case ContentType.DrawingBoard:
      return {pageType: PageType.Empty, dataUrl: null};
    case ContentType.Pdf:
    case ContentType.AnalyticsReport:
    case ContentType.LineDrawingPDF:
      return {
        pageType: PageType.Pdf,
        dataUrl: page.PdfURL ?? null,
        pdfIndex: page.PdfPageIndex ?? null,
      };
    case ContentType.PointCloud: {
      const parts = assets.filter(({Type}) => Type === AssetType.Potree).map(({Url}) => Url);
      return parts.length > 0
        ? {pageType: PageType.ThreeDObject, dataUrl: parts[0], assetList: parts}
        : showAsset(PageType.ThreeDObject, findAsset(assets, AssetType.PointCloud));
    }
    case ContentType.AutodeskFile:
      return showAsset(PageType.ThreeDObject, findAsset(assets, AssetType.AutodeskFile));
    case ContentType.VideoByUrl:
      return showAsset(PageType.VideoByUrl, findAsset(assets, AssetType.Video));
    case ContentType.DocumentDocs:
    case ContentType.DocumentPPT:
    case ContentType.DocumentsXLS:
      return showAsset(PageType.Document, assets[0]);
  }
};

const pictures = [
  AssetType.Image,
  AssetType.Snapshot,
  AssetType.StructureModel,
  AssetType.LineDrawingImage,
];
const films = [
  AssetType.UnencodedVideo,
  AssetType.UnencodedRecordedVideo,
  AssetType.UnencodedConcatenatedVideo,
];

const showByAssets = (assets: ServerPageAsset[]): Shown | undefined =>
  showAsset(PageType.Image, findAsset(assets, ...pictures)) ??
  showAsset(PageType.Video, findAsset(assets, ...films)) ??
  showAsset(PageType.WebPage, findAsset(assets, AssetType.WebPage));

/** What to open for a page of the service; nothing when its record can't be read. */
export const identifyPageType = (page: ServerPage): OpenedPage | undefined => {
  const {Assets: assets} = page;
  if (!Array.isArray(assets)) {
    return undefined;
  }
  return {
    pageId: page.Id,
    height: page.Height,
    width: page.Width,
    folderId: page.FolderId ?? null,
    name: page.Name,
    pageVideoRestoreRequested: Boolean(page.PageVideoRestoreRequested),
    pdfIndex: null,
    ...(showByContent(page, assets) ??
      showByAssets(assets) ?? {pageType: PageType.Unknown, dataUrl: null}),
  };
};
