import {checkDeviceLocationPermissions} from '@/core/permissions/devicePermissions';
import {getPosition} from '@/platform/position';
import type {Coordinates, Position} from '@/platform/position/types';

/** Null when the phone can't tell. */
export const getCurrentPosition = (): Promise<Position | null> => getPosition().catch(() => null);

/** The position for new pages and photos. It never asks the user for the permission. */
export const getGeolocation = async (): Promise<Coordinates | null> =>
  (await checkDeviceLocationPermissions(false))
    ? ((await getCurrentPosition())?.coords ?? null)
    : null;
