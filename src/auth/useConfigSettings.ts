import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useState} from 'react';
import {appConfigUpdated} from '@/core/actions/appActions';
import type {AppConfig} from '@/core/config/appConfig';
import {error} from '@/core/logging/log';
import {apiService, configService} from '@/core/services';
import {useAppDispatch} from '@/core/store/hooks';

/**
 * The settings of this phone, and the ways to change them. `config` is empty until it is loaded and
 * fresh whenever the screen comes to the front. A change tells whether it was saved.
 */
export const useConfigSettings = () => {
  const dispatch = useAppDispatch();
  const [config, setConfig] = useState<Partial<AppConfig>>({});

  const load = useCallback(async () => setConfig(await configService.get()), []);
  useFocusEffect(
    useCallback(() => {
      load();
    }, [load]),
  );

  const apply = async (change: () => Promise<void>) => {
    try {
      await change();
      await apiService.initEndpoint();
      dispatch(appConfigUpdated());
      await load();
      return true;
    } catch (thrown) {
      error(`The settings can't be changed: ${thrown}`);
      return false;
    }
  };

  return {
    config,
    update: (settings: Partial<AppConfig>) => apply(() => configService.update(settings)),
    reset: () => apply(() => configService.reset()),
  };
};
