import {checkDeviceLocationPermissions} from '@/core/permissions/devicePermissions';
import {getPosition} from '@/platform/position';
import type {Coordinates, Position} from '@/platform/position/types';

/** Under a roof a phone may search for ever. */
const LONGEST_SEARCH = 15_000;

/** Null when the phone can't tell. */
export const getCurrentPosition = (): Promise<Position | null> =>
  new Promise(resolve => {
    const timer = setTimeout(() => resolve(null), LONGEST_SEARCH);
    getPosition()
      .catch(() => null)
      .then(position => {
        clearTimeout(timer);
        resolve(position);
      });
  });

/** The position for new pages and photos. It never asks the user for the permission. */
export const getGeolocation = async (): Promise<Coordinates | null> =>
  (await checkDeviceLocationPermissions(false))
    ? ((await getCurrentPosition())?.coords ?? null)
    : null;
