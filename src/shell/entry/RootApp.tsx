import {useEffect} from 'react';
import {StatusBar} from 'react-native';
import {appError, identifyAppRequest, initApp, setTimeZone} from '@/core/actions/appActions';
import {useAppDispatch} from '@/core/store/hooks';
import {toError} from '@/core/store/workflows';
import {onUncaughtError} from '@/platform/uncaughtErrors';
import {RootNavigation} from '../navigation/RootNavigation';
import {AppTheme} from './AppTheme';

/** Drawn once the stored state is back, so that the start sees who is signed in and what waits. */
export const RootApp = () => {
  const dispatch = useAppDispatch();

  useEffect(() => {
    StatusBar.setHidden(false);
    dispatch(identifyAppRequest());
    dispatch(initApp());
    dispatch(setTimeZone(new Date().getTimezoneOffset() / 60));
    return onUncaughtError(thrown => dispatch(appError(toError(thrown))));
  }, [dispatch]);

  return (
    <AppTheme>
      <RootNavigation />
    </AppTheme>
  );
};
