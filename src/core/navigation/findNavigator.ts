import type {NavigationState, PartialState} from '@react-navigation/native';

type AnyState = NavigationState | PartialState<NavigationState>;

/** A navigator has its list of screens only once it is mounted. */
const isMounted = (state: AnyState): state is NavigationState => state.stale === false;

/**
 * The mounted navigator that offers a screen: what the user sees counts first, from the innermost
 * navigator outwards, since a screen can stand in two places.
 */
export const findNavigator = (state: AnyState, name: string): NavigationState | undefined => {
  if (!isMounted(state)) {
    return undefined;
  }
  const findInside = ({state: inner}: (typeof state.routes)[number]) =>
    inner && findNavigator(inner, name);
  const focused = state.routes[state.index];
  return (
    findInside(focused) ??
    (state.routeNames.includes(name)
      ? state
      : state.routes
          .filter(route => route !== focused)
          .map(findInside)
          .find(Boolean))
  );
};

/** Whether a screen is mounted with a navigator that doesn't offer another one at present. */
export const isMountedWithout = (
  navigator: NavigationState,
  parent: string,
  name: string,
): boolean => {
  const inner = navigator.routes.findLast(route => route.name === parent)?.state;
  return inner !== undefined && isMounted(inner) && !inner.routeNames.includes(name);
};

/** Whether a screen is in front or can be gone back to. */
export const isInHistory = (state: AnyState, name: string): boolean =>
  state.routes.some(
    route => route.name === name || (route.state && isInHistory(route.state, name)),
  );
