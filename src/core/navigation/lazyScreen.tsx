import {type ComponentType, lazy, Suspense} from 'react';
import type {RouteName} from './routes';

// biome-ignore lint/suspicious/noExplicitAny: each screen names its own parameters
export type Screen = ComponentType<any>;

/** What a feature shows under its routes. */
export type ScreenTable = Partial<Record<RouteName, Screen>>;

type Load = () => Promise<{default: Screen}>;

const PAUSE_BEFORE_RETRY = 2000;

/** Code that a poor network didn't bring is asked for again; `lazy` alone would remember the failure. */
const untilItComes =
  (load: Load): Load =>
  async () => {
    while (true) {
      try {
        return await load();
      } catch (error) {
        if ((error as Error).name !== 'AsyncRequireError') {
          throw error;
        }
        await new Promise(resolve => setTimeout(resolve, PAUSE_BEFORE_RETRY));
      }
    }
  };

const loaders: Load[] = [];

/** A screen for few people, such as developers: its code is fetched when it is shown, never ahead. */
export const rareScreen = (load: Load, Placeholder?: ComponentType): Screen => {
  const Loaded = lazy(untilItComes(load));
  return props => (
    <Suspense fallback={Placeholder ? <Placeholder /> : null}>
      <Loaded {...props} />
    </Suspense>
  );
};

/** A screen whose code is fetched when it is first shown, so that the app starts without it. */
export const lazyScreen = (load: Load, Placeholder?: ComponentType): Screen => {
  loaders.push(load);
  return rareScreen(load, Placeholder);
};

const idle = () =>
  new Promise<void>(resolve => {
    if (typeof requestIdleCallback === 'function') {
      requestIdleCallback(() => resolve());
    } else {
      setTimeout(resolve, 50);
    }
  });

/**
 * Fetches the code of all screens ahead, so that they open at once and without a network. One after
 * the other in idle moments: the screen in front must not feel it.
 */
export const preloadScreens = async () => {
  for (const load of loaders) {
    await idle();
    // What doesn't come now comes when its screen is opened.
    await load().catch(() => undefined);
  }
};
