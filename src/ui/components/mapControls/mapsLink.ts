import type {AppInfo} from '@/platform/appInfo/types';

export type PlaceToOpen = {
  coords?: {latitude?: number; longitude?: number};
  address?: string;
  /** The place's identifier for the web map search. */
  placeId?: string;
};

const WEB_SEARCH = 'https://www.google.com/maps/search/?api=1';

/** The link that shows a place in the system's own maps app. */
export const getMapsLink = (
  {coords, address, placeId}: PlaceToOpen,
  system: AppInfo['system'],
): string => {
  const position =
    coords?.latitude && coords.longitude ? `${coords.latitude},${coords.longitude}` : '';
  const query = address ? encodeURIComponent(address) : position;
  if (system === 'ios') {
    return `maps://?q=${query}`;
  }
  if (placeId && position) {
    return `${WEB_SEARCH}&query=${position}&query_place_id=${encodeURIComponent(placeId)}`;
  }
  return system === 'android' ? `geo:0,0?q=${query}` : `${WEB_SEARCH}&query=${query}`;
};
