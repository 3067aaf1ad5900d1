import type {Screen, ScreenTable} from './lazyScreen';
import type {RouteName} from './routes';

let screens: ScreenTable = {};

/** Told once at the start: what each route shows. */
export const nameScreens = (table: ScreenTable) => {
  screens = table;
};

const Nothing: Screen = () => null;

/** What a route shows. A screen that holds others finds them here, and needn't know their features. */
export const getScreen = (route: RouteName): Screen => screens[route] ?? Nothing;
