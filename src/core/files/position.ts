import {checkDeviceLocationPermissions} from '@/core/permissions/devicePermissions';
import {getPosition} from '@/platform/position';
import type {Coordinates, Position} from '@/platform/position/types';

/** Under a roof a phone may search for ever. */
const LONGEST_SEARCH = 15_000;
/** Nobody walks far between two photos. */
const GOOD_FOR_PHOTOS = 60_000;

/** Null when the phone can't tell. */
export const getCurrentPosition = (maxAge?: number): Promise<Position | null> =>
  new Promise(resolve => {
    const timer = setTimeout(() => resolve(null), LONGEST_SEARCH);
    getPosition(maxAge)
      .catch(() => null)
      .then(position => {
        clearTimeout(timer);
        resolve(position);
      });
  });

const findPlace = async (): Promise<Coordinates | null> =>
  (await checkDeviceLocationPermissions(false))
    ? ((await getCurrentPosition(GOOD_FOR_PHOTOS))?.coords ?? null)
    : null;

let search: ReturnType<typeof findPlace> | undefined;

/**
 * The position for new pages and photos. Never asks the user for the permission. Calls during a search
 * share its outcome.
 */
export const getGeolocation = () => {
  search ??= findPlace().finally(() => {
    search = undefined;
  });
  return search;
};
