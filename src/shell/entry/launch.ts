import type {Store} from '@reduxjs/toolkit';
import {StatusBar} from 'react-native';
import {identifyAppRequest, initApp, resetAppInited, setTimeZone} from '@/core/actions/appActions';
import {closeSessionRequest} from '@/core/actions/sessionActions';
import {isInitializingAppSelector, isLogedInSelector} from '@/core/selectors/appSettingsSelectors';
import {isStartedContentSelector} from '@/core/selectors/sessionSelectors';
import type {Persistor} from '@/core/store/persistence/persistor';
import type {RootState} from '@/core/store/rootReducer';
import {preloadMainApp} from '../navigation/RootNavigation';

/** A start that is over sooner shows no loading screen, only where it leads to. */
const QUICK_START = 500;

type Stored = {store: Store<RootState>; persistor: Persistor};

/** Settles with the first change after which the selector says no. */
const untilNot = (isTrue: (state: RootState) => boolean, {getState, subscribe}: Store<RootState>) =>
  new Promise<void>(resolve => {
    const unsubscribe = subscribe(() => {
      if (!isTrue(getState())) {
        unsubscribe();
        resolve();
      }
    });
  });

let callLeft = Promise.resolve();

/** Who swipes the app away during a call ends its screens alone: the phone's call keeps the process. */
export const leaveCall = (store: Store<RootState>) => {
  if (isStartedContentSelector(store.getState())) {
    callLeft = untilNot(isStartedContentSelector, store);
    store.dispatch(closeSessionRequest({skipRedirect: true}));
  }
};

/** Begins when the stored state is back, so that it sees who is signed in and what waits. */
const begin = async ({store, persistor}: Stored) => {
  await persistor.restored;
  const initialized = untilNot(isInitializingAppSelector, store);
  StatusBar.setHidden(false);
  store.dispatch(identifyAppRequest());
  store.dispatch(initApp());
  store.dispatch(setTimeZone(new Date().getTimezoneOffset() / 60));
  if (isLogedInSelector(store.getState())) {
    // The service is asked for the user's data meanwhile.
    preloadMainApp(store.getState());
  }
  return initialized;
};

/** Starts the life cycle. Settles when there is something to draw. */
export const launch = async (stored: Stored): Promise<unknown> => {
  // `initApp` forgets the call, and the service would go on naming its presenter.
  await callLeft;
  return Promise.race([begin(stored), new Promise(resolve => setTimeout(resolve, QUICK_START))]);
};

/** A phone that couldn't read its state at the start has shown the sign-in. Its user's app begins now. */
export const launchAgainWhenRestoredLate = async (stored: Stored) => {
  await stored.persistor.restoredLate;
  stored.store.dispatch(resetAppInited());
  await begin(stored);
};
