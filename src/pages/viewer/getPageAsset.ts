import {AssetImage} from './assets/AssetImage';
import {AssetOfficeViewer} from './assets/AssetOfficeViewer';
import {AssetPdf} from './assets/AssetPdf';
import {AssetThreeD} from './assets/AssetThreeD';
import {AssetUnknown} from './assets/AssetUnknown';
import {AssetVideo} from './assets/AssetVideo';
import {AssetWebPage} from './assets/AssetWebPage';
import type {AssetViewer} from './assetViewers';
import {PageType} from './openedPage';

/** What shows each kind of page. A kind that isn't named has no preview. */
const assetViewers: Partial<Record<PageType, AssetViewer>> = {
  [PageType.Empty]: AssetImage,
  [PageType.Image]: AssetImage,
  [PageType.Video]: AssetVideo,
  [PageType.Pdf]: AssetPdf,
  [PageType.WebPage]: AssetWebPage,
  [PageType.VideoByUrl]: AssetWebPage,
  [PageType.Document]: AssetOfficeViewer,
  [PageType.ThreeDObject]: AssetThreeD,
};

export const getPageAsset = (pageType: PageType): AssetViewer =>
  assetViewers[pageType] ?? AssetUnknown;
