import {useState} from 'react';
import {isOfflineModeSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppSelector} from '@/core/store/hooks';

/**
 * A picture that fails is never asked for again by itself. With this key one that isn't there yet
 * gets another try when the client comes back online.
 */
export const usePicture = (address?: string | null) => {
  const isOfflineMode = useAppSelector(isOfflineModeSelector);
  const [wasAskedOffline, setWasAskedOffline] = useState(isOfflineMode);
  const [loadedAddress, setLoadedAddress] = useState<string | null>();
  const isLoaded = loadedAddress === address;
  if (!isLoaded && wasAskedOffline !== isOfflineMode) {
    setWasAskedOffline(isOfflineMode);
  }
  return {
    isLoaded,
    // Lists use their rows again: nobody may see the picture of the one before.
    key: `${wasAskedOffline} ${address}`,
    onLoad: () => setLoadedAddress(address),
  };
};
