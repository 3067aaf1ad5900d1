import type {Store} from '@reduxjs/toolkit';
import {AppState} from 'react-native';
import {idle} from '@/core/helpers/idle';
import {error} from '@/core/logging/log';
import {isLogedInSelector} from '@/core/selectors/appSettingsSelectors';
import {toError} from '@/core/store/workflows';
import {loadStoredState, type StoredState} from './loadStoredState';
import {restoreState, restoreStateLate} from './restoredReducer';
import {createStateSaver} from './stateSaver';

export type Persistor = {
  /** Settles once the stored state is in the store, or the app has to start without it. */
  restored: Promise<void>;
  /**
   * Settles if the state could only be read after that, and nobody had signed in meanwhile. It is in
   * the store then.
   */
  restoredLate: Promise<void>;
  /** Writes at once what has changed so far. Gives whether it is on the disk now. */
  flush: (isThorough?: boolean) => Promise<boolean>;
};

/** Long enough for the screen to answer the touch that caused the change. */
const SAVE_DELAY = 50;
const RETRY_DELAY = 5000;
/** A save lets the app draw first, but not for ever. */
const LONGEST_WAIT = 50;

/** How often a user who looks at the app waits for a database that can't be read. */
const READ_ATTEMPTS = 3;
const READ_PAUSE = 500;

const never = new Promise<void>(() => undefined);

let endPause = () => {};
/** How many saves there are that may not wait for anything. */
let urgentSaves = 0;

/**
 * Between the steps of a save, touches are answered. Nobody touches an app that isn't in front, and
 * it may end any moment: then the save goes on at once.
 */
const pause = () =>
  new Promise<void>(resolve => {
    endPause = resolve;
    setTimeout(resolve);
    if (urgentSaves > 0 || AppState.currentState !== 'active') {
      resolve();
    }
  });

/** Ends sooner when the user comes back to the app. */
const pauseOutOfSight = (time: number) =>
  new Promise<void>(resolve => {
    const end = () => {
      clearTimeout(timer);
      subscription.remove();
      resolve();
    };
    const timer = setTimeout(end, time);
    const subscription = AppState.addEventListener('change', status => {
      if (status === 'active') {
        end();
      }
    });
  });

export const createPersistor = (store: Store): Persistor => {
  /** There is none before the stored state was read: what can't be read now isn't written over. */
  let save: ReturnType<typeof createStateSaver> | undefined;
  let lastHandover: Promise<unknown> = Promise.resolve();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let lastFailure = '';

  const report = (thrown: unknown) => {
    const {message} = toError(thrown);
    if (message !== lastFailure) {
      error(`The state can't be saved: ${message}`);
      lastFailure = message;
    }
    schedule(RETRY_DELAY);
  };

  const flush = async (isThorough = false) => {
    clearTimeout(timer);
    timer = undefined;
    const handover = lastHandover.then(() => save?.(store.getState(), isThorough));
    lastHandover = handover.catch(() => undefined);
    try {
      const handedOver = await handover;
      await handedOver?.written;
      lastFailure = '';
      return handedOver !== undefined;
    } catch (thrown) {
      report(thrown);
      return false;
    }
  };

  const schedule = (delay = SAVE_DELAY) => {
    timer ??= setTimeout(() => idle(LONGEST_WAIT).then(() => flush()), delay);
  };

  const begin = (stored: StoredState, restoring: typeof restoreState) => {
    save = createStateSaver(stored, pause);
    if (stored.state) {
      store.dispatch(restoring(stored.state));
    }
    store.subscribe(() => schedule());
    schedule();
    // The system may end an app that isn't in front without a word.
    AppState.addEventListener('change', status => {
      if (status !== 'active') {
        endPause();
        flush();
      }
    });
  };

  /** False when the app should start without the state. */
  const restore = async () => {
    for (let attempt = 1; attempt <= READ_ATTEMPTS; ) {
      try {
        begin(await loadStoredState(), restoreState);
        return true;
      } catch (thrown) {
        // A phone that hasn't been unlocked yet starts the app unseen: nobody waits then.
        attempt += AppState.currentState === 'background' ? 0 : 1;
        if (attempt > READ_ATTEMPTS) {
          error(`The stored state can't be read now: ${toError(thrown).message}`);
          return false;
        }
        await pauseOutOfSight(READ_PAUSE);
      }
    }
    return false;
  };

  const restoreLate = async () => {
    while (true) {
      await pauseOutOfSight(RETRY_DELAY);
      const stored = await loadStoredState().catch(() => undefined);
      // In the middle of a sign-in it isn't known yet who will be there.
      if (stored && !store.getState().login.isProcessing) {
        const isInUse = isLogedInSelector(store.getState());
        begin(stored, restoreStateLate);
        return isInUse ? never : undefined;
      }
    }
  };

  const isRestored = restore();

  const flushAtOnce = async (isThorough?: boolean) => {
    await isRestored;
    urgentSaves += 1;
    endPause();
    const isSaved = await flush(isThorough);
    urgentSaves -= 1;
    return isSaved;
  };

  return {
    restored: isRestored.then(() => undefined),
    restoredLate: isRestored.then(is => (is ? never : restoreLate())),
    flush: flushAtOnce,
  };
};
