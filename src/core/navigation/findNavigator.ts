import type {NavigationState, PartialState} from '@react-navigation/native';

type AnyState = NavigationState | PartialState<NavigationState>;

const childStates = (state: NavigationState): AnyState[] => {
  const focused = state.routes[state.index];
  const others = state.routes.filter(route => route !== focused);
  return [focused, ...others].flatMap(route => route?.state ?? []);
};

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
  const [focused, ...others] = childStates(state);
  return (
    (focused && findNavigator(focused, name)) ||
    (state.routeNames.includes(name) ? state : undefined) ||
    others.map(other => findNavigator(other, name)).find(Boolean)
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
