import {VideoPlayerContainer} from '@/ui/components/players';
import type {AssetProps} from '../assetViewers';
import {AssetUnknown} from './AssetUnknown';

export const AssetVideo = ({page}: AssetProps) =>
  page.dataUrl ? <VideoPlayerContainer url={page.dataUrl} /> : <AssetUnknown />;
