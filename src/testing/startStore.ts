import {configureStore, type UnknownAction} from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import {type RootState, rootReducer} from '@/core/store/rootReducer';
import type {Workflow} from '@/core/store/workflows';

type Situation = {
  workflows?: Workflow[];
  /** Changes the state of a new app, slice by slice. */
  state?: {[Slice in keyof RootState]?: Partial<RootState[Slice]>};
};

/**
 * The real store for a test: somebody is signed in, and only the workflows that it is about run. Play
 * the network (`@/core/api/apiFetch`), the clock and the phone's doors, and look at what comes out.
 */
export const startStore = ({workflows = [], state = {}}: Situation = {}) => {
  const fresh = rootReducer(undefined, {type: 'START'});
  const signedIn: typeof state = {
    currentUser: {Id: 7, TenantId: 1},
    ...state,
    appSettings: {isLoggedIn: true, tenantSubdomain: 'acme', ...state.appSettings},
  };
  const preloadedState = Object.fromEntries(
    Object.entries(fresh).map(([slice, value]) => {
      const change = signedIn[slice as keyof RootState];
      return [slice, change ? {...(value as object), ...change} : value];
    }),
  ) as RootState;
  const sagas = createSagaMiddleware();
  const seen: UnknownAction[] = [];
  const store = configureStore({
    preloadedState,
    reducer: (current: RootState = preloadedState, action: UnknownAction) => {
      seen.push(action);
      return rootReducer(current, action);
    },
    middleware: getDefault =>
      getDefault({thunk: false, serializableCheck: false, immutableCheck: false}).concat(sagas),
  });
  seen.length = 0;
  for (const workflow of workflows) {
    sagas.run(workflow);
  }
  return {
    ...store,
    run: sagas.run,
    /** Every action since the start. */
    seen,
    types: () => seen.map(({type}) => type),
    /** What the user was told. */
    notices: () =>
      seen.flatMap(({type, payload}) =>
        type === 'ADD_NOTIFICATION' ? (payload as {text: string}).text : [],
      ),
  };
};
