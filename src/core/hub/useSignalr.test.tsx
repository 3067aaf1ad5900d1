import {configureStore} from '@reduxjs/toolkit';
import {act, renderHook} from '@testing-library/react-native';
import type {PropsWithChildren} from 'react';
import {Provider} from 'react-redux';
import {signalR} from '@/core/services';
import {signalrEvents} from './signalrEvents';
import {useSignalr} from './useSignalr';

jest.mock('@/core/services', () => ({signalR: {on: jest.fn(), off: jest.fn()}}));

it('listens while the hub is connected, with the handler of the latest dependencies', () => {
  const store = configureStore({
    reducer: (_: unknown, {type}) => ({appSettings: {isSignalRConnected: type === 'connected'}}),
  });
  const setConnected = (type: 'connected' | 'lost') => act(() => void store.dispatch({type}));
  const listeners: (() => void)[] = [];
  jest.mocked(signalR.on).mockImplementation((_, handler) => void listeners.push(handler));
  jest.mocked(signalR.off).mockImplementation((_, handler) => {
    listeners.splice(listeners.indexOf(handler), 1);
  });
  const heard: number[] = [];
  const hear = () => {
    for (const listener of listeners) {
      listener();
    }
    return heard.splice(0);
  };

  const {rerender, unmount} = renderHook(
    ({contentId}: {contentId: number}) =>
      useSignalr(signalrEvents.onChatMessage, () => heard.push(contentId), [contentId]),
    {
      initialProps: {contentId: 1},
      wrapper: ({children}: PropsWithChildren) => <Provider store={store}>{children}</Provider>,
    },
  );
  expect(hear()).toEqual([]);
  setConnected('connected');
  expect(hear()).toEqual([1]);
  rerender({contentId: 2});
  expect(hear()).toEqual([2]);
  setConnected('lost');
  expect(hear()).toEqual([]);
  setConnected('connected');
  expect(hear()).toEqual([2]);
  unmount();
  expect(listeners).toHaveLength(0);
});
