import {
  CommonActions,
  createNavigationContainerRef,
  DrawerActions,
  type NavigationAction,
  StackActions,
} from '@react-navigation/native';
import {log} from '@/core/logging/log';
import {toLoggedText} from '@/core/logging/loggedText';
import {findNavigator, isInHistory, isMountedWithout} from './findNavigator';
import {getParentRoute} from './parentRoutes';
import {type RouteName, routes} from './routes';

type ContainerParams = Record<string, object | undefined>;

/** `screen`, `params` and `initial` address a screen inside the target. */
export type RouteParams = Record<string, unknown>;

export const navigationRef = createNavigationContainerRef<ContainerParams>();

type Move = {
  kind: 'navigate' | 'replace' | 'reset';
  name: string;
  params?: RouteParams;
  timer?: ReturnType<typeof setTimeout>;
};

/** A screen that is in the history already is gone back to, at every level of the target. */
const withPop = (params?: RouteParams): RouteParams | undefined =>
  typeof params?.screen === 'string'
    ? {pop: true, ...params, params: withPop(params.params as RouteParams | undefined)}
    : params;

/** Sends the user to a screen. False while no navigator on the way there is mounted. */
const perform = ({kind, name, params}: Move): boolean => {
  const root = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  if (!root) {
    return false;
  }
  const navigator = findNavigator(root, name);
  if (!navigator) {
    const parent = getParentRoute(name);
    const parentNavigator = parent && findNavigator(root, parent);
    if (!parent || (parentNavigator && isMountedWithout(parentNavigator, parent, name))) {
      return false;
    }
    if (parent === routes.Session && !isInHistory(root, parent)) {
      // Only `openSessionHandler` shows the session's screen. A workflow that comes late, after the session
      // has closed, would show an empty one.
      return false;
    }
    // Its navigator is still to be made. The first screen there lies below the wanted one, as if the
    // user had gone there step by step; after a reset nothing does.
    return perform({
      kind: 'navigate',
      name: parent,
      params: {initial: kind === 'reset', screen: name, params},
    });
  }
  const dispatch = (action: NavigationAction) =>
    navigationRef.dispatch({...action, target: navigator.key});
  if (kind === 'reset') {
    // A reset doesn't bring its navigator to the front. Nor can that be told to, right after one.
    dispatch(CommonActions.navigate(name, undefined, {merge: true}));
    dispatch(CommonActions.reset({index: 0, routes: [{name, params: withPop(params)}]}));
  } else if (kind === 'replace' && navigator.type === 'stack') {
    dispatch(StackActions.replace(name, withPop(params)));
  } else {
    dispatch(CommonActions.navigate(name, withPop(params), {pop: true}));
  }
  return true;
};

/**
 * Workflows navigate right after the change of state that makes the screens, before these are
 * mounted. Such a move waits here until its navigator is there.
 */
let waiting: Move[] = [];
/**
 * Once the app or the sign-in stands, what the last change of state brings is there after the next
 * drawing. A screen that isn't there then isn't for this user, who may have gone on meanwhile.
 */
const LONGEST_WAIT = 1000;

const giveUpLater = (move: Move) => {
  move.timer ??= setTimeout(() => {
    if (waiting.includes(move)) {
      log(`No such screen now: ${move.name}`);
      waiting = waiting.filter(other => other !== move);
    }
  }, LONGEST_WAIT);
};

const isWorldMounted = () => {
  const root = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  return root?.routes[root.index].state?.stale === false;
};

const performWaiting = () => {
  const moves = waiting;
  waiting = [];
  // Where a later move succeeds, an earlier one would only throw the user back.
  const lastPerformed = moves.map(perform).lastIndexOf(true);
  waiting = [...moves.slice(lastPerformed + 1), ...waiting];
  if (isWorldMounted()) {
    waiting.forEach(giveUpLater);
  }
};

const request = (move: Move) => {
  waiting.push(move);
  performWaiting();
};

/** Shown on the way between the signed-in app and the sign-in screens. */
const passingWorlds: (string | undefined)[] = [undefined, routes.Loading, routes.Maintenance];
let shownWorld: string | undefined;

const onTreeChange = () => {
  const root = navigationRef.getRootState();
  const world = root?.routes[root.index ?? 0]?.name;
  const hasNewWorld = world !== shownWorld && !passingWorlds.includes(world);
  shownWorld = world;
  if (waiting.length > 0) {
    performWaiting();
  }
  // What was asked for in the app must not open for the next user, after a sign-out.
  if (hasNewWorld) {
    waiting = [];
  }
};

navigationRef.addListener('ready', onTreeChange);
navigationRef.addListener('state', onTreeChange);

export const navigateToRoute = (name: RouteName, params?: RouteParams) => {
  log(`Navigate: ${name} ${toLoggedText(params)}`);
  request({kind: 'navigate', name, params});
};

/** The screen now in front can't be gone back to. */
export const replaceStack = (name: RouteName, params?: RouteParams) => {
  log(`Replace: ${name} ${toLoggedText(params)}`);
  request({kind: 'replace', name, params});
};

/** Leaves the named screen alone in the history of its navigator. */
export const resetStack = (name: RouteName, params?: RouteParams) =>
  request({kind: 'reset', name, params});

export const goBack = () => {
  log('Go Back');
  if (navigationRef.isReady() && navigationRef.canGoBack()) {
    navigationRef.goBack();
  }
};

export const openDrawer = () => {
  if (navigationRef.isReady()) {
    navigationRef.dispatch(DrawerActions.openDrawer());
  }
};

export const closeDrawer = () => {
  if (navigationRef.isReady()) {
    navigationRef.dispatch(DrawerActions.closeDrawer());
  }
};

/** Resolves as soon as the user has a screen before them. */
export const untilShown = (name: RouteName) =>
  new Promise<void>(resolve => {
    const check = () => {
      if (navigationRef.isReady() && navigationRef.getCurrentRoute()?.name === name) {
        stop();
        resolve();
      }
    };
    const stop = navigationRef.addListener('state', check);
    check();
  });
