import type {ServerPage} from '@/core/records/page';

/** What the service knows of a page's making. */
export type PageAssets = {
  width?: number | null;
  height?: number | null;
  /** Null when nobody knows where it was taken. */
  coords: {latitude: number; longitude: number} | null;
  originalCreatedOn: string | null;
};

/** Place and time may come from different files of the page. */
export const pageAssetsMapper = ({Width, Height, Assets = []}: ServerPage): PageAssets => {
  const placed = Assets.find(({Latitude, Longitude}) => Latitude && Longitude);
  return {
    width: Width,
    height: Height,
    coords:
      placed?.Latitude && placed.Longitude
        ? {latitude: placed.Latitude, longitude: placed.Longitude}
        : null,
    originalCreatedOn:
      Assets.find(({OriginalCreatedOn}) => OriginalCreatedOn)?.OriginalCreatedOn ?? null,
  };
};
