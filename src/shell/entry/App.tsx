import {use, useEffect} from 'react';
import {Dimensions, StatusBar} from 'react-native';
import {initialWindowMetrics, SafeAreaProvider} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';
import {appError} from '@/core/actions/appActions';
import {configureStore} from '@/core/store/store';
import {toError} from '@/core/store/workflows';
import {onUncaughtError} from '@/platform/uncaughtErrors';
import {RootNavigation} from '../navigation/RootNavigation';
import {CustomNotificationProvider} from '../notices/CustomNotificationProvider';
import {AppTheme} from './AppTheme';
import {launch} from './launch';
import {saveSignInAtOnce} from './saveSignInAtOnce';

let stored: ReturnType<typeof configureStore> | undefined;

/** One store for the whole process, also when the phone starts the component again. */
const getStore = () => {
  if (!stored) {
    stored = configureStore();
    const {dispatch} = stored.store;
    onUncaughtError(thrown => dispatch(appError(toError(thrown))));
    saveSignInAtOnce(stored);
  }
  return stored;
};

let launched: Promise<unknown> | undefined;

/** With these the first screen is drawn at once, not after a look at the window. */
const windowMetrics = initialWindowMetrics ?? {
  frame: {x: 0, y: 0, ...Dimensions.get('window')},
  insets: {top: 0, right: 0, bottom: 0, left: 0},
};

export const App = () => {
  const {store} = getStore();
  launched ??= launch(getStore());
  // Until then the phone's launch screen stays, or in a browser what the page itself shows.
  use(launched);
  useEffect(
    () => () => {
      launched = undefined;
    },
    [],
  );
  return (
    <>
      <StatusBar barStyle="dark-content" backgroundColor="#fff" translucent={false} />
      <SafeAreaProvider initialMetrics={windowMetrics}>
        <Provider store={store}>
          <CustomNotificationProvider>
            <AppTheme>
              <RootNavigation />
            </AppTheme>
          </CustomNotificationProvider>
        </Provider>
      </SafeAreaProvider>
    </>
  );
};
