import {StatusBar} from 'react-native';
import {SafeAreaProvider} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';
import {configureStore} from '@/core/store/store';
import {CustomNotificationProvider} from '../notices/CustomNotificationProvider';
import {RootApp} from './RootApp';
import {saveSignInAtOnce} from './saveSignInAtOnce';

let stored: ReturnType<typeof configureStore> | undefined;

/** One store for the whole process, also when the phone starts the component again. */
const getStore = () => {
  if (!stored) {
    stored = configureStore();
    saveSignInAtOnce(stored);
  }
  return stored;
};

export const App = () => {
  const {store, persistor} = getStore();
  return (
    <>
      <StatusBar barStyle="dark-content" backgroundColor="#fff" translucent={false} />
      <SafeAreaProvider>
        <Provider store={store}>
          <CustomNotificationProvider>
            <RootApp restored={persistor.restored} />
          </CustomNotificationProvider>
        </Provider>
      </SafeAreaProvider>
    </>
  );
};
