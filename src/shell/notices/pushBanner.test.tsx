import {configureStore, type UnknownAction} from '@reduxjs/toolkit';
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {useContext} from 'react';
import {Provider} from 'react-redux';
import {openPushNotification} from '@/core/actions/appActions';
import {ForegroundPushNotificationFilterContext} from '@/core/notices/ForegroundPushNotificationFilterContext';
import {pushMessages} from '@/platform/pushMessages';
import type {PushMessage} from '@/platform/pushMessages/types';
import {ForegroundPushNotificationContainer} from './ForegroundPushNotificationContainer';
import {PushBannerContext} from './Notices';

jest.mock('@/platform/pushMessages', () => ({pushMessages: {onMessage: jest.fn()}}));
jest.mock('@/platform/sound', () => ({}));
jest.mock('@/platform/notices', () => ({notices: {onNoticePressed: () => () => undefined}}));

let filters: React.ContextType<typeof ForegroundPushNotificationFilterContext>;
const Screen = () => {
  filters = useContext(ForegroundPushNotificationFilterContext);
  return useContext(PushBannerContext);
};

const start = () => {
  const put: UnknownAction[] = [];
  const store = configureStore({reducer: (_: unknown, action) => put.push(action)});
  let deliver: (message: PushMessage) => void = () => undefined;
  jest.mocked(pushMessages.onMessage).mockImplementation(listener => {
    deliver = listener;
    return () => undefined;
  });
  render(
    <Provider store={store}>
      <ForegroundPushNotificationContainer>
        <Screen />
      </ForegroundPushNotificationContainer>
    </Provider>,
  );
  return {
    push: (title: string | undefined, data: Record<string, string>) =>
      act(() => deliver({messageId: `m-${title}`, title, data})),
    opened: () => put.filter(openPushNotification.match).map(({payload}) => payload),
  };
};

const shown = (title: string) => screen.queryByText(title) !== null;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('shows what no screen keeps back', () => {
  const {push} = start();
  const isNoCall = jest.fn(({type}) => type !== 'Call_push');
  const removers = [filters.addFilter(isNoCall), filters.addFilter(isNoCall)];
  push('Ann calls', {Type: 'Call', ContentId: '5'});
  push(undefined, {Type: 'Invite'});
  expect(shown('Ann calls')).toBe(false);
  push('Invitation', {Type: 'Invite'});
  expect(shown('Invitation')).toBe(true);
  removers[0]();
  push('Ann calls again', {Type: 'Call', ContentId: '5'});
  expect(shown('Ann calls again')).toBe(true);
  expect(shown('Invitation')).toBe(false);
});

it('gives each message its full time and leads where it points, once', () => {
  const {push, opened} = start();
  const data = {Type: 'Invite', NotificationId: '7'};
  push('Invitation', data);
  act(() => jest.advanceTimersByTime(4900));
  push('Invitation, changed', data);
  act(() => jest.advanceTimersByTime(4900));
  expect(shown('Invitation, changed')).toBe(true);
  fireEvent.press(screen.getByText('Invitation, changed'));
  expect(opened()).toEqual([{type: 'Invite_push', payload: data}]);
  expect(shown('Invitation, changed')).toBe(false);

  push('Nobody presses', data);
  act(() => jest.advanceTimersByTime(10_000));
  expect(shown('Nobody presses')).toBe(false);
});
