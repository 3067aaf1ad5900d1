import {useEffect, useState} from 'react';
import {StatusBar} from 'react-native';
import {appError, identifyAppRequest, initApp, setTimeZone} from '@/core/actions/appActions';
import {useAppDispatch} from '@/core/store/hooks';
import {toError} from '@/core/store/workflows';
import {onUncaughtError} from '@/platform/uncaughtErrors';
import {RootNavigation} from '../navigation/RootNavigation';
import {AppTheme} from './AppTheme';

/**
 * Starts the app when the stored state is back, so that the start sees who is signed in and what
 * waits. Until then the state says that the app is starting, and the loading screen shows.
 */
export const RootApp = ({restored}: {restored: Promise<void>}) => {
  const dispatch = useAppDispatch();
  const [isRestored, setIsRestored] = useState(false);

  useEffect(() => {
    restored.then(() => setIsRestored(true));
  }, [restored]);

  useEffect(() => {
    if (!isRestored) {
      return;
    }
    StatusBar.setHidden(false);
    dispatch(identifyAppRequest());
    dispatch(initApp());
    dispatch(setTimeZone(new Date().getTimezoneOffset() / 60));
    return onUncaughtError(thrown => dispatch(appError(toError(thrown))));
  }, [dispatch, isRestored]);

  return (
    <AppTheme>
      <RootNavigation />
    </AppTheme>
  );
};
