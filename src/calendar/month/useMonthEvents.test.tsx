import {act, renderHook} from '@testing-library/react-native';
import {format} from 'date-fns/format';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import {signalRConnectSuccess, signalRReconnected} from '@/core/actions/appActions';
import {ApiConnectionError} from '@/core/api/apiErrors';
import {apiFetch} from '@/core/api/apiFetch';
import {signalR} from '@/core/services';
import {startStore} from '@/testing/startStore';
import {OwnChangesContext} from '../ownChanges';
import type {SubscribedCalendar} from '../records/calendarRecords';
import {getDayMarks, getEventsOfDay} from './dayMarks';
import {useMonthEvents} from './useMonthEvents';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));
jest.mock('@/core/services', () => ({signalR: {on: jest.fn(), off: jest.fn()}}));

type Call = {
  userId: number;
  skip: number;
  from: string;
  signal?: AbortSignal;
  answer: (starts: string[]) => Promise<void>;
  fail: () => Promise<void>;
};

const ann = {calendarOwnerId: 1, color: 'teal'} as SubscribedCalendar;
const ben = {calendarOwnerId: 2, color: 'navy'} as SubscribedCalendar;
const quietTime = 100;

const open = (shownOwners = [1]) => {
  const calls: Call[] = [];
  jest.mocked(apiFetch).mockImplementation(
    ({data: {url, params}, signal}) =>
      new Promise((resolve, reject) => {
        const {skip, startDate} = params as {skip: number; startDate: string};
        calls.push({
          userId: Number(url.split('/')[3]),
          skip,
          from: format(startDate, 'yyyy-MM-dd'),
          signal,
          answer: starts =>
            act(async () =>
              resolve({
                status: 200,
                data: starts.map((start, index) => ({
                  StartDate: start,
                  EndDate: start,
                  Title: start,
                  Id: index,
                })),
              }),
            ),
          fail: () => act(async () => reject(new ApiConnectionError())),
        });
      }),
  );
  const store = startStore();
  store.dispatch(signalRConnectSuccess());
  const ownChanges: {current?: () => void} = {};
  const wrapper = ({children}: {children: ReactNode}) => (
    <Provider store={store}>
      <OwnChangesContext value={ownChanges}>{children}</OwnChangesContext>
    </Provider>
  );
  const options = {month: '2024-05', calendars: [ann, ben], shownOwners, isOffline: false};
  const hook = renderHook(useMonthEvents, {wrapper, initialProps: options});
  const pass = (time = quietTime) => act(() => jest.advanceTimersByTime(time));
  return {
    store,
    calls,
    pass,
    hear: (event: string) =>
      act(() =>
        jest
          .mocked(signalR.on)
          .mock.calls.findLast(([name]) => name === event)?.[1](),
      ),
    changeEvent: () => ownChanges.current?.(),
    show: (changes: Partial<typeof options>) => hook.rerender({...options, ...changes}),
    titles: (day: string) =>
      getEventsOfDay(hook.result.current.shownDays, day).map(({title}) => title),
    marks: () => getDayMarks(hook.result.current.shownDays),
    isLoading: () => hook.result.current.isLoading,
    isIncomplete: () => hook.result.current.isIncomplete,
    reload: () => act(() => void hook.result.current.reload()),
  };
};

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => jest.useRealTimers());

it('a way through the months asks for the last, and a slow answer changes nothing', async () => {
  const {calls, pass, show, titles, isLoading} = open();
  pass();
  show({month: '2024-06'});
  pass(50);
  show({month: '2024-07'});
  pass();
  expect(calls.map(({from}) => from)).toEqual(['2024-04-28', '2024-06-30']);
  expect(calls[0].signal?.aborted).toBe(true);
  await calls[1].answer(['2024-07-03T10:00:00Z']);
  await calls[0].answer(['2024-05-03T10:00:00Z']);
  expect(titles('2024-07-03')).toHaveLength(1);
  expect(titles('2024-05-03')).toHaveLength(0);
  expect(isLoading()).toBe(false);
});

it('each calendar shows as it comes, in pages, and a failed one leaves the others', async () => {
  const {store, calls, pass, titles, marks, isLoading, isIncomplete, reload} = open([1, 2]);
  pass();
  const [late, early] = ['2024-05-03T12:00:00Z', '2024-05-03T09:00:00Z'];
  await calls[0].answer(Array(500).fill(late));
  expect(calls[2]).toMatchObject({userId: 1, skip: 500});
  await calls[1].answer([early]);
  expect(titles('2024-05-03')).toEqual([early]);
  expect(isLoading()).toBe(true);
  await calls[2].fail();
  expect(store.notices()).toEqual(['Something went wrong. Please try later']);
  expect(titles('2024-05-03')).toHaveLength(501);
  expect(marks()['2024-05-03']).toEqual(['navy', 'teal']);
  expect(isLoading()).toBe(false);
  expect(isIncomplete()).toBe(true);
  reload();
  await calls[3].answer([late]);
  await calls[4].fail();
  // What has come before makes the month whole.
  expect(isIncomplete()).toBe(false);
});

it('after the hub was away the month comes anew, and what fails then takes nothing away', async () => {
  const {store, calls, pass, titles} = open();
  pass();
  await calls[0].answer(['2024-05-03T10:00:00Z']);
  act(() => void store.dispatch(signalRReconnected()));
  pass();
  await calls[1].fail();
  expect(titles('2024-05-03')).toHaveLength(1);
});

it('news that come faster than answers keep no month away', async () => {
  const {calls, pass, hear, titles, isLoading} = open();
  pass();
  hear('onCalendarEventCreated');
  hear('onCalendarEventDeleted');
  await calls[0].answer(['2024-05-03T10:00:00Z']);
  expect(titles('2024-05-03')).toHaveLength(1);
  expect(isLoading()).toBe(true);
  await calls[1].answer([]);
  expect(titles('2024-05-03')).toHaveLength(0);
  expect(isLoading()).toBe(false);
  hear('onCalendarEventUpdated');
  expect(calls).toHaveLength(3);
});

it('what the user changes shows, also when the hub is silent', async () => {
  const {calls, pass, hear, changeEvent} = open();
  pass();
  await calls[0].answer([]);
  changeEvent();
  pass(2000);
  expect(calls).toHaveLength(2);
  await calls[1].answer([]);
  hear('onCalendarEventCreated');
  changeEvent();
  pass(2000);
  expect(calls).toHaveLength(3);
});

it('no day has more than five dots', () => {
  const days = [1, 2, 3, 4, 5, 6, 7].map(hour => ({
    '2024-05-03': [{startDate: `2024-05-03T0${8 - hour}:00Z`, color: `c${hour % 6}`}],
  }));
  expect(getDayMarks(days as never)['2024-05-03']).toEqual(['c1', 'c0', 'c5', 'c4', 'c3']);
});
