import {useCallback} from 'react';
import {appInfo} from '@/platform/appInfo';
import {getMapsLink, type PlaceToOpen} from './mapsLink';
import {useLinking} from './useLinking';

/** Shows a place in the phone's maps app. */
export const useOpenExternalMaps = () => {
  const openLink = useLinking();
  return useCallback(
    (place: PlaceToOpen) => openLink(getMapsLink(place, appInfo.system)),
    [openLink],
  );
};
