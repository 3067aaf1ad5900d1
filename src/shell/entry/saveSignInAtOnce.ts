import {isLogedInSelector} from '@/core/selectors/appSettingsSelectors';
import type {configureStore} from '@/core/store/store';

/**
 * Other changes are saved when the phone has a moment. But whoever closes the app right after signing
 * in or out must find it so, and nobody else may.
 */
export const saveSignInAtOnce = async ({store, persistor}: ReturnType<typeof configureStore>) => {
  await persistor.restored;
  let wasLoggedIn = isLogedInSelector(store.getState());
  store.subscribe(() => {
    const isLoggedIn = isLogedInSelector(store.getState());
    if (isLoggedIn !== wasLoggedIn) {
      wasLoggedIn = isLoggedIn;
      persistor.flush();
    }
  });
};
