import {combineReducers, configureStore} from '@reduxjs/toolkit';
import {act, fireEvent, render, screen, within} from '@testing-library/react-native';
import {AppState} from 'react-native';
import {Provider} from 'react-redux';
import createSagaMiddleware from 'redux-saga';
import {
  addNotification,
  type InAppNotificationRequest,
  removePrimaryNotification,
} from '@/core/actions/noticeActions';
import {calls} from '@/platform/calls';
import {playNoticeSound} from '@/platform/sound';
import {PageModal} from '@/ui/components/sheets';
import {NoticesContext, NoticesPlace} from '@/ui/components/sheets/NoticesPlace';
import {inAppNotificationsReducer} from './inAppNotificationsReducer';
import {inAppNotificationsSaga} from './inAppNotificationsSaga';
import {NotificationsListContainer} from './NotificationsListContainer';
// Its first load can take longer than a test may.
import './NotificationsList';

jest.mock('@/platform/sound', () => ({playNoticeSound: jest.fn()}));

const start = () => {
  const saga = createSagaMiddleware();
  const store = configureStore({
    reducer: combineReducers({notifications: inAppNotificationsReducer}),
    middleware: getDefault => getDefault({thunk: false}).concat(saga),
  });
  saga.run(inAppNotificationsSaga);
  return {
    tell: (...notices: InAppNotificationRequest[]) =>
      act(() => notices.forEach(notice => void store.dispatch(addNotification(notice)))),
    removePrimary: () => act(() => void store.dispatch(removePrimaryNotification())),
    show: () =>
      render(
        <Provider store={store}>
          <NotificationsListContainer />
        </Provider>,
      ),
    showBelowPage: () => {
      const draw = (isVisible: boolean) => (
        <Provider store={store}>
          <NoticesContext value={NotificationsListContainer}>
            <NoticesPlace />
            <PageModal aria-label="Page" isVisible={isVisible} onClose={() => undefined}>
              {null}
            </PageModal>
          </NoticesContext>
        </Provider>
      );
      const {rerender} = render(draw(true));
      return {closePage: () => rerender(draw(false))};
    },
  };
};

const texts = () => screen.queryAllByRole('alert').map(({props}) => props.children);
const pass = (time: number) => act(() => jest.advanceTimersByTime(time));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('keeps the three newest, each for its own time from when it is drawn', async () => {
  const {tell, show} = start();
  tell({text: 'signed in'});
  pass(60_000); // no screen draws notices yet
  show();
  // The list's code comes with the first notice.
  await act(async () => void (await import('./NotificationsList')));
  tell({text: 'saved', duration: 5000}, {text: 'sent'}, {text: 'copied'});
  expect(texts()).toEqual(['saved', 'sent', 'copied']);
  fireEvent.press(screen.getAllByLabelText('Close')[1]);
  pass(3999);
  expect(texts()).toEqual(['saved', 'copied']);
  pass(1);
  expect(texts()).toEqual(['saved']);
  pass(1000);
  expect(texts()).toEqual([]);
});

it('shows a primary notice alone until it is removed; the others then have their full time', () => {
  const {tell, removePrimary, show} = start();
  show();
  tell({text: 'saved'});
  pass(3000);
  tell({text: 'Uploading image', isPrimary: true, notificationCloseButton: false});
  expect(texts()).toEqual([]);
  expect(screen.queryByText('OK')).toBeNull();
  pass(60_000);
  tell({text: 'Call ended', isPrimary: true});
  expect(screen.queryByText('Uploading image')).toBeNull();
  fireEvent.press(screen.getByText('OK'));
  expect(texts()).toEqual(['saved']);
  pass(3999);
  expect(texts()).toEqual(['saved']);
  removePrimary();
  pass(1);
  expect(texts()).toEqual([]);
});

it('keeps what comes while the phone is dark, also when it rings, until it can be read', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const {tell, show} = start();
  show();
  await act(async () => void (await import('./NotificationsList')));
  AppState.currentState = 'background';
  tell({text: 'The call has ended'});
  pass(60_000);
  const wake = () => act(() => listen.mock.calls.forEach(([, look]) => void look('active')));
  AppState.currentState = 'active';
  jest.mocked(calls.isRingOverLock).mockReturnValue(true);
  wake();
  pass(60_000);
  jest.mocked(calls.isRingOverLock).mockReturnValue(false);
  wake();
  pass(3999);
  expect(texts()).toEqual(['The call has ended']);
  pass(1);
  expect(texts()).toEqual([]);
});

it('shows the notices once: on the page that lies over the screens, and below when it has closed', async () => {
  const {tell, showBelowPage} = start();
  const {closePage} = showBelowPage();
  await act(async () => void (await import('./NotificationsList')));
  tell({text: 'Cannot load users'});
  expect(texts()).toEqual(['Cannot load users']);
  const isOnPage = () => within(screen.getByLabelText('Page')).queryByRole('alert') !== null;
  expect(isOnPage()).toBe(true);
  closePage();
  expect(screen.queryByLabelText('Page')).toBeNull();
  expect(texts()).toEqual(['Cannot load users']);
});

it('neither keeps a notice longer nor sounds again when a page opens or closes meanwhile', async () => {
  const {tell, showBelowPage} = start();
  const {closePage} = showBelowPage();
  await act(async () => void (await import('./NotificationsList')));
  tell({text: 'Ben has joined', sound: true});
  pass(3000);
  closePage();
  expect(texts()).toEqual(['Ben has joined']);
  pass(1000);
  expect(texts()).toEqual([]);
  expect(playNoticeSound).toHaveBeenCalledTimes(1);
});

it('leaves out a notice that cannot be drawn, and shows the others', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const {tell, show} = start();
  show();
  await act(async () => void (await import('./NotificationsList')));
  const odd = {Message: 'not a text'} as unknown as string;
  tell({text: 'saved'}, {text: odd}, {text: 'sent'});
  expect(texts()).toEqual(['saved', 'sent']);
  jest.mocked(console.error).mockRestore();
});
