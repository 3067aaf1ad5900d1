import {type ComponentType, lazy, Suspense} from 'react';

// biome-ignore lint/suspicious/noExplicitAny: each screen names its own parameters
export type Screen = ComponentType<any>;

const loaders: (() => Promise<unknown>)[] = [];

/** A screen whose code is fetched when it is first shown, so that the app starts without it. */
export const lazyScreen = (load: () => Promise<{default: Screen}>): Screen => {
  loaders.push(load);
  const Loaded = lazy(load);
  return props => (
    <Suspense fallback={null}>
      <Loaded {...props} />
    </Suspense>
  );
};

/** Fetches the code of all screens ahead, so that they open at once and without a network. */
export const preloadScreens = () => Promise.allSettled(loaders.map(load => load()));
