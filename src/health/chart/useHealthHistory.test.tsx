import {act, renderHook} from '@testing-library/react-native';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import type {ApiRequest} from '@/core/api/apiTypes';
import {startStore} from '@/testing/startStore';
import {MeasureType, MeasureUnit} from '../healthCodes';
import {useHealthHistory} from './useHealthHistory';

type Question = {start: string; answer: (times: string[]) => void; fail: () => void};
const mockQuestions: Question[] = [];
const mockFetch = ({url}: ApiRequest) =>
  new Promise((resolve, reject) => {
    mockQuestions.push({
      start: /StartTime=([^&T]*)/.exec(url)?.[1] ?? '',
      answer: times =>
        resolve({
          data: times.map(CreatedOn => ({CreatedOn, Value: 60, MeasureUnitId: 3, MeasureId: 5})),
        }),
      fail: () => reject(new Error('500')),
    });
  });
jest.mock('@/ui/hooks/useApiFetch', () => ({useApiFetch: () => mockFetch}));

const openChart = () => {
  const store = startStore();
  const wrapper = ({children}: {children: ReactNode}) => (
    <Provider store={store}>{children}</Provider>
  );
  const wish = {userId: 7, unit: MeasureUnit.BeatsPerMinute, healthDataType: MeasureType.Pulse};
  const {result} = renderHook(() => useHealthHistory(wish), {wrapper});
  return {
    store,
    shown: () => result.current,
    panTo: (date: string) => act(() => result.current.onDomainChange(Date.parse(date))),
    answer: (...times: string[]) => act(async () => mockQuestions.at(-1)?.answer(times)),
    fail: () => act(async () => mockQuestions.at(-1)?.fail()),
    asked: () => mockQuestions.map(({start}) => start),
  };
};

beforeEach(() => {
  mockQuestions.length = 0;
  jest.useFakeTimers({now: new Date('2026-09-30T12:00:00Z')});
});
afterEach(() => jest.useRealTimers());

it('leaves out no page, however far the user pans while one loads', async () => {
  const {asked, answer, panTo, shown} = openChart();
  await answer('2026-07-05T10:00:00Z', '2026-09-05T10:00:00Z');
  panTo('2026-09-04');
  expect(asked()).toEqual(['2026-06-30']);

  panTo('2026-07-20');
  panTo('2026-03-01');
  panTo('2026-01-01');
  expect(asked()).toEqual(['2026-06-30', '2026-03-30']);
  await answer('2026-04-05T10:00:00Z');
  expect(asked()).toEqual(['2026-06-30', '2026-03-30', '2025-12-30']);
  // A page without measurements is the last.
  await answer();
  panTo('2025-01-01');
  expect(asked()).toHaveLength(3);
  expect(shown().state).toBe('end');
  expect(shown().data.map(({x}) => new Date(x).getUTCMonth() + 1)).toEqual([4, 7, 9]);
});

it('keeps what is there when a page fails, and asks again when the user does', async () => {
  const {asked, answer, fail, panTo, shown, store} = openChart();
  await fail();
  expect(shown().state).toBe('failed');
  expect(store.notices()).toEqual(["Can't load health data. Please try later."]);
  act(() => shown().retry());
  await answer('2026-09-05T10:00:00Z');
  panTo('2026-07-20');
  await fail();
  panTo('2026-05-20');
  expect(asked()).toHaveLength(3);
  expect(shown().data).toHaveLength(1);
});
