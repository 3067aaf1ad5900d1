import type {UnknownAction} from '@reduxjs/toolkit';
import type {HubEventHandler} from '@/core/hub/SignalRBase';
import type {SignalrEvent} from '@/core/hub/signalrEvents';
import {useSignalr} from '@/core/hub/useSignalr';
import {useAppStore} from '@/core/store/hooks';
import type {RootState} from '@/core/store/rootReducer';

/** What an event leads to, given the state at the moment when it arrives. */
type ToActions = (state: RootState, ...args: Parameters<HubEventHandler>) => UnknownAction[];

export type HubEventTable = Partial<Record<SignalrEvent, ToActions>>;

const HubEvent = ({event, toActions}: {event: SignalrEvent; toActions: ToActions}) => {
  const store = useAppStore();
  useSignalr(
    event,
    (...args) => {
      for (const action of toActions(store.getState(), ...args)) {
        store.dispatch(action);
      }
    },
    [store, toActions],
  );
  return null;
};

/** Turns events of the hub into actions for as long as it is mounted. */
export const HubEvents = ({table}: {table: HubEventTable}) =>
  Object.entries(table).map(([event, toActions]) => (
    <HubEvent key={event} event={event as SignalrEvent} toActions={toActions} />
  ));
