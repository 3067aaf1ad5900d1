import type {MapPlace, MapRegion} from './types';

/** In degrees: so far a map with one pin reaches to each side. */
const SMALLEST_MARGIN = 0.002;

/** West, south, east and north. */
type Bounds = [number, number, number, number];

export const getRegionBounds = (region: MapRegion): Bounds => {
  const {latitude, longitude, latitudeDelta, longitudeDelta} = region;
  return [
    longitude - longitudeDelta / 2,
    latitude - latitudeDelta / 2,
    longitude + longitudeDelta / 2,
    latitude + latitudeDelta / 2,
  ];
};

/** A frame that leaves all places some room. */
export const getBounds = (places: MapPlace[]): Bounds => {
  const latitudes = places.map(({latitude}) => latitude);
  const longitudes = places.map(({longitude}) => longitude);
  const [south, north] = [Math.min(...latitudes), Math.max(...latitudes)];
  const [west, east] = [Math.min(...longitudes), Math.max(...longitudes)];
  const marginOf = (length: number) => Math.max(length * 0.2, SMALLEST_MARGIN);
  const [alongX, alongY] = [marginOf(east - west), marginOf(north - south)];
  return [
    west - alongX,
    Math.max(south - alongY, -90),
    east + alongX,
    Math.min(north + alongY, 90),
  ];
};

export const centerMarkColor = '#2E7D32';
