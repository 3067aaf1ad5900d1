import {type ReactNode, useEffect, useState} from 'react';
import {StatusBar} from 'react-native';
import {SafeAreaProvider} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';
import {configureStore} from '@/core/store/store';
import {Loading} from '../navigation/Loading';
import {CustomNotificationProvider} from '../notices/CustomNotificationProvider';
import {RootApp} from './RootApp';

let stored: ReturnType<typeof configureStore> | undefined;

/** One store for the whole process, also when the phone starts the component again. */
const getStore = () => {
  stored ??= configureStore();
  return stored;
};

/** Holds the screens back until the state of the last run is there again. */
const RestoredStateGate = ({children}: {children: ReactNode}) => {
  const [isRestored, setIsRestored] = useState(false);
  useEffect(() => {
    getStore().persistor.restored.then(() => setIsRestored(true));
  }, []);
  return isRestored ? children : <Loading />;
};

export const App = () => {
  const {store} = getStore();
  return (
    <>
      <StatusBar barStyle="dark-content" backgroundColor="#fff" translucent={false} />
      <SafeAreaProvider>
        <Provider store={store}>
          <RestoredStateGate>
            <CustomNotificationProvider>
              <RootApp />
            </CustomNotificationProvider>
          </RestoredStateGate>
        </Provider>
      </SafeAreaProvider>
    </>
  );
};
