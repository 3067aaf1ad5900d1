import {configureStore, createAction, createReducer} from '@reduxjs/toolkit';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import {addNotification} from '@/core/actions/noticeActions';

const setOffline = createAction<boolean>('SET_OFFLINE');

/** For tests: a store that knows only whether the client is offline, and keeps the notices put. */
export const createOfflineTestStore = ({isOffline = false, isOfflineAvailable = true} = {}) => {
  const notices: (string | undefined)[] = [];
  const initialState = {
    appSettings: {offlineMode: {isOffline}, tenantSettings: {isOfflineAvailable}},
  };
  const store = configureStore({
    reducer: createReducer(initialState, builder => {
      builder.addCase(setOffline, (state, {payload}) => {
        state.appSettings.offlineMode.isOffline = payload;
      });
      builder.addCase(addNotification, (_, {payload}) => {
        notices.push(payload.text);
      });
    }),
  });
  return {
    notices,
    setOffline: (isNowOffline: boolean) => store.dispatch(setOffline(isNowOffline)),
    wrapper: ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>,
  };
};
