import {type ComponentType, lazy, Suspense, useState} from 'react';
import {idle} from '../helpers/idle';
import type {RouteName} from './routes';

// biome-ignore lint/suspicious/noExplicitAny: each screen names its own parameters
export type Screen = ComponentType<any>;

/** What a feature shows under its routes. */
export type ScreenTable = Partial<Record<RouteName, Screen>>;

type Load = () => Promise<{default: Screen}>;

const PAUSE_BEFORE_RETRY = 2000;

const networkTroubles = ['AsyncRequireError', 'NetworkError'];

/** What a poor network didn't bring is asked for again; `lazy` alone would remember the failure. */
export const untilItComes =
  <Loaded,>(load: () => Promise<Loaded>) =>
  async () => {
    while (true) {
      try {
        return await load();
      } catch (error) {
        if (!networkTroubles.includes((error as Error).name)) {
          throw error;
        }
        await new Promise(resolve => setTimeout(resolve, PAUSE_BEFORE_RETRY));
      }
    }
  };

const createLazyScreen = (load: Load, Placeholder?: ComponentType) => {
  let Loaded: Screen | undefined;
  const loadOnce = async () => {
    const loaded = await load();
    Loaded = loaded.default;
    return loaded;
  };
  const Awaited = lazy(untilItComes(loadOnce));
  const LazyScreen: Screen = props => {
    // What was fetched ahead is drawn at once. The choice holds, or the screen would begin anew.
    const [Ready] = useState(() => Loaded);
    return Ready ? (
      <Ready {...props} />
    ) : (
      <Suspense fallback={Placeholder ? <Placeholder /> : null}>
        <Awaited {...props} />
      </Suspense>
    );
  };
  return {LazyScreen, load: loadOnce};
};

/** A screen for few people, such as developers: its code is fetched when it is shown, never ahead. */
export const rareScreen = (load: Load, Placeholder?: ComponentType): Screen =>
  createLazyScreen(load, Placeholder).LazyScreen;

type Fetch = () => Promise<unknown>;
const loaders = new Map<Screen | Fetch, Fetch>();

/** Also fetched ahead with the screens: what they draw with. */
export const fetchAhead = (fetch: Fetch) => void loaders.set(fetch, fetch);

/** A screen whose code is fetched when it is first shown, so that the app starts without it. */
export const lazyScreen = (load: Load, Placeholder?: ComponentType): Screen => {
  const screen = createLazyScreen(load, Placeholder);
  loaders.set(screen.LazyScreen, screen.load);
  return screen.LazyScreen;
};

/** Fetches the code of a screen that will be shown soon. What doesn't come comes when it is opened. */
export const preloadScreen = async (screen: Screen | Fetch) => {
  await loaders
    .get(screen)?.()
    .catch(() => undefined);
};

/**
 * Fetches the code of all screens ahead, so that they open at once and without a network. One after
 * the other in idle moments: the screen in front must not feel it.
 */
export const preloadScreens = async () => {
  for (const screen of loaders.keys()) {
    await idle();
    await preloadScreen(screen);
  }
};
