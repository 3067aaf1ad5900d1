import {use, useEffect} from 'react';
import {StatusBar} from 'react-native';
import {SafeAreaProvider} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';
import {appError} from '@/core/actions/appActions';
import {configureStore} from '@/core/store/store';
import {toError} from '@/core/store/workflows';
import {onUncaughtError} from '@/platform/uncaughtErrors';
import {followWindow, initialWindowMetrics} from '@/platform/windowMetrics';
import {ErrorBoundary, ErrorMessageWithRetry} from '@/ui/components/errors';
import {RootNavigation} from '../navigation/RootNavigation';
import {CustomNotificationProvider} from '../notices/CustomNotificationProvider';
import {AppTheme} from './AppTheme';
import {launch, launchAgainWhenRestoredLate, leaveCall} from './launch';
import {saveSignInAtOnce} from './saveSignInAtOnce';

let stored: ReturnType<typeof configureStore> | undefined;

/** One store for the whole process, also when the phone starts the component again. */
const getStore = () => {
  if (!stored) {
    stored = configureStore();
    const {dispatch} = stored.store;
    onUncaughtError(thrown => dispatch(appError(toError(thrown))));
    saveSignInAtOnce(stored);
    launchAgainWhenRestoredLate(stored);
  }
  return stored;
};

/** The phone may start the component again in the same process, under another tag. */
const starts = new Map<number | undefined, Promise<unknown>>();

const launchOnce = (rootTag?: number) => {
  const launched = starts.get(rootTag) ?? launch(getStore());
  starts.set(rootTag, launched);
  return launched;
};

export const App = ({rootTag}: {rootTag?: number}) => {
  const {store} = getStore();
  // Until then the phone's launch screen stays, or in a browser what the page itself shows.
  use(launchOnce(rootTag));
  useEffect(() => () => leaveCall(store), [store]);
  return (
    <>
      <StatusBar barStyle="dark-content" />
      <SafeAreaProvider initialMetrics={initialWindowMetrics} onLayout={followWindow}>
        <Provider store={store}>
          <CustomNotificationProvider>
            <AppTheme>
              <ErrorBoundary
                withLogs
                renderFallback={retry => (
                  <ErrorMessageWithRetry message="An error has occurred." onRety={retry} />
                )}
              >
                <RootNavigation />
              </ErrorBoundary>
            </AppTheme>
          </CustomNotificationProvider>
        </Provider>
      </SafeAreaProvider>
    </>
  );
};
