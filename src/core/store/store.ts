import {configureStore as createStore} from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import {placeMainPageRoutes} from '@/core/navigation/placeMainPageRoutes';
import {withSessionBack} from '@/session/keptSession';
import {createPersistor} from './persistence/persistor';
import {withRestoredState} from './persistence/restoredReducer';
import {rootReducer} from './rootReducer';
import {rootSaga} from './rootSaga';
import {setStateSaver} from './saveState';

export const sagaMiddleware = createSagaMiddleware();

/** Creates the one store of the process and starts all workflows on it. */
export const configureStore = () => {
  const store = createStore({
    reducer: withRestoredState(rootReducer),
    // The state holds maps, and actions carry errors; both are meant to be there.
    middleware: getDefault =>
      getDefault({thunk: false, serializableCheck: false, immutableCheck: false}).concat(
        sagaMiddleware,
      ),
  });
  placeMainPageRoutes(store.getState);
  const persistor = createPersistor({
    ...store,
    getState: () => withSessionBack(store.getState()),
  });
  setStateSaver(persistor.flush);
  sagaMiddleware.run(rootSaga);
  return {store, persistor};
};
