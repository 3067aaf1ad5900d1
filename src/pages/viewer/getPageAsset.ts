import {AssetImage} from './assets/AssetImage';
import {AssetUnknown} from './assets/AssetUnknown';
import {AssetVideo} from './assets/AssetVideo';
import type {AssetViewer} from './assetViewers';
import {PageType} from './openedPage';

/** What shows each kind of page. A kind that isn't named has no preview. */
const assetViewers: Partial<Record<PageType, AssetViewer>> = {
  [PageType.Empty]: AssetImage,
  [PageType.Image]: AssetImage,
  [PageType.Video]: AssetVideo,
};

export const getPageAsset = (pageType: PageType): AssetViewer =>
  assetViewers[pageType] ?? AssetUnknown;
