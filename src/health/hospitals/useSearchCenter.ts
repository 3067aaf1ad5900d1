import {useCallback, useEffect, useState} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {getCurrentPosition} from '@/core/files/position';
import {checkDeviceLocationPermissions} from '@/core/permissions/devicePermissions';
import {useAppDispatch} from '@/core/store/hooks';
import type {MapPlace} from '@/platform/map/types';
import {disabledLocationPermissions} from '@/session/tracking/trackingTexts';

const TURN_ON_GEOLOCATION = 'Please, turn on geolocation and refresh the map';

/** Where the phone is, once the user lets the app know. It is read when it was allowed, not before. */
export const useSearchCenter = () => {
  const dispatch = useAppDispatch();
  const [center, setCenter] = useState<MapPlace>();
  const [isLocating, setIsLocating] = useState(true);

  /** Gives what to tell the user who has asked for the map. */
  const locate = useCallback(async (isAsking: boolean) => {
    setIsLocating(true);
    const isAllowed = await checkDeviceLocationPermissions(isAsking);
    const position = isAllowed ? await getCurrentPosition() : null;
    if (position) {
      const {latitude, longitude} = position.coords;
      setCenter({latitude, longitude});
    }
    setIsLocating(false);
    return position ? undefined : isAllowed ? TURN_ON_GEOLOCATION : disabledLocationPermissions;
  }, []);

  useEffect(() => {
    locate(false);
  }, [locate]);

  const enableMap = async () => {
    const text = await locate(true);
    if (text) {
      dispatch(addNotification({text}));
    }
  };
  return {center, isLocating, enableMap};
};
