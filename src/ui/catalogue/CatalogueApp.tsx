import {configureStore} from '@reduxjs/toolkit';
import {SafeAreaProvider} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';
import {rootReducer} from '@/core/store/rootReducer';
import {ThemeProvider} from '@/ui/theme/ThemeProvider';
import {themeGenerator} from '@/ui/theme/theme';
import {StorybookUIRoot} from './StorybookUIRoot';

/** The initial state of the app, without workflows and without anything stored. */
const store = configureStore({
  reducer: rootReducer,
  middleware: getDefaultMiddleware =>
    getDefaultMiddleware({serializableCheck: false, immutableCheck: false}),
});

const theme = themeGenerator();

/** The component catalogue alone: nobody has to sign in to try a control. */
export const CatalogueApp = () => (
  <SafeAreaProvider>
    <Provider store={store}>
      <ThemeProvider theme={theme}>
        <StorybookUIRoot />
      </ThemeProvider>
    </Provider>
  </SafeAreaProvider>
);
