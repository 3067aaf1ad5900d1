import type {Screen, ScreenTable} from './lazyScreen';
import type {RouteName} from './routes';

let screens: ScreenTable = {};
let MissingScreen: Screen = () => null;

/** Told once at the start: what each route shows, and what one shows that has nothing yet. */
export const nameScreens = (table: ScreenTable, missing: Screen) => {
  screens = table;
  MissingScreen = missing;
};

export const hasScreen = (route: RouteName) => route in screens;

/** What a route shows. A screen that holds others finds them here, and needn't know their features. */
export const getScreen = (route: RouteName): Screen => screens[route] ?? MissingScreen;
