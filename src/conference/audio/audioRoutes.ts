import type {AudioRoute} from '@/core/records/call';

/** The route when nothing better is known. */
export const DEFAULT_AUDIO_ROUTE_NAME = 'Speaker';
export const BaseRouteTypes = {Speaker: 'Speaker', Phone: 'Phone'} as const;
export const BaseAndroidRouteNames = {Speaker: 'Speaker', Phone: 'Phone'} as const;

/** What an Android phone says when the sound of the call goes to the ear. */
export const ANDROID_PHONE_OUTPUT = 'EARPIECE';

/** The `reason` that `audioRoutes.onChange` gives. Other changes have others. */
export const AudioRouteChangeReasons = {RouteAdded: 1, RouteRemoved: 2} as const;

const nameOfSelected = (routes: AudioRoute[]) => routes.find(({selected}) => selected)?.name;
const hasRoute = (routes: AudioRoute[], name?: string) => routes.some(route => route.name === name);

export const selectOnly = (routes: AudioRoute[], name: string) =>
  routes.map(route => ({...route, selected: route.name === name}));

/** A headset comes before the phone's own outputs. */
export const getFirstRouteName = (routes: AudioRoute[]) => {
  const builtIn: string[] = Object.values(BaseRouteTypes);
  return routes.find(({type}) => !builtIn.includes(type))?.name ?? DEFAULT_AUDIO_ROUTE_NAME;
};

/** A device that has just come, or else the user's choice for as long as it is there. */
export const getSelectedAudioRouteName = (stored: AudioRoute[], fresh: AudioRoute[]) => {
  const added = fresh.find(({name}) => !hasRoute(stored, name));
  const selected = nameOfSelected(stored);
  const kept = hasRoute(fresh, selected) ? selected : undefined;
  return added?.name ?? kept ?? DEFAULT_AUDIO_ROUTE_NAME;
};

type Change = {
  /** What the app has kept. */
  stored: AudioRoute[];
  /** What the phone says now. */
  fresh: AudioRoute[];
  reason?: number;
};

/** `routes`: the list to keep; `sendTo`: where the sound of the call has to go. */
type Update = {routes?: AudioRoute[]; sendTo?: string};

const namesOf = (routes: AudioRoute[]) =>
  routes
    .map(({name}) => name)
    .sort()
    .join('\n');

const reconcile = ({stored, fresh}: Change): Update => {
  const wanted = getSelectedAudioRouteName(stored, fresh);
  const isOther = wanted !== nameOfSelected(stored) || namesOf(stored) !== namesOf(fresh);
  return {
    ...(isOther && {routes: selectOnly(fresh, wanted)}),
    ...(wanted !== nameOfSelected(fresh) && {sendTo: wanted}),
  };
};

/** An iPhone turns to a new device by itself, but not always to the loudspeaker when one has gone. */
export const followIphone = (change: Change): Update => {
  const {stored, fresh, reason} = change;
  if (reason === AudioRouteChangeReasons.RouteAdded) {
    return {routes: fresh};
  }
  if (reason === AudioRouteChangeReasons.RouteRemoved) {
    const selected = nameOfSelected(stored);
    const sendTo = selected && hasRoute(fresh, selected) ? selected : DEFAULT_AUDIO_ROUTE_NAME;
    return {routes: selectOnly(fresh, sendTo), sendTo};
  }
  return reconcile(change);
};

/** An Android phone can turn from the loudspeaker to the ear by itself. */
export const hasFallenToEar = ({stored, fresh}: Change, output?: string, lastOutput?: string) => {
  const {Phone} = BaseAndroidRouteNames;
  const isWanted =
    nameOfSelected(stored) === Phone || getSelectedAudioRouteName(stored, fresh) === Phone;
  return (
    output === ANDROID_PHONE_OUTPUT &&
    lastOutput !== ANDROID_PHONE_OUTPUT &&
    nameOfSelected(fresh) === Phone &&
    !isWanted
  );
};

export const followAndroid = (change: Change, hasFallen: boolean): Update => {
  const {Speaker} = BaseAndroidRouteNames;
  return hasFallen
    ? {routes: selectOnly(change.fresh, Speaker), sendTo: Speaker}
    : reconcile(change);
};
