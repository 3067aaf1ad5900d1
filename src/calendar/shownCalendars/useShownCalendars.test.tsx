import {act, renderHook} from '@testing-library/react-native';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import {ApiError} from '@/core/api/apiErrors';
import {apiFetch} from '@/core/api/apiFetch';
import {startStore} from '@/testing/startStore';
import {useShownCalendars} from './useShownCalendars';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));

/** A service that shows calendars 1 to 3 of four, and answers when it is told to. */
const open = async () => {
  const enabled = new Set([1, 2, 3]);
  const told: string[] = [];
  const answers: (() => Promise<void>)[] = [];
  jest.mocked(apiFetch).mockImplementation(({data: {method, url, data}}) => {
    if (method === 'put') {
      told.push(`${url.split('/')[3]}: ${(data as {mode: number}).mode}`);
      return Promise.reject(new ApiError('', 500));
    }
    const list = [1, 2, 3, 4].map(id => ({
      Enabled: enabled.has(id),
      CalendarOwnerId: id,
      CalendarOwner: {Id: id, Name: `User ${id}`},
    }));
    return new Promise(resolve =>
      answers.push(() => act(async () => resolve({status: 200, data: list} as never))),
    );
  });
  const store = startStore();
  const wrapper = ({children}: {children: ReactNode}) => (
    <Provider store={store}>{children}</Provider>
  );
  const {result} = renderHook(useShownCalendars, {wrapper, initialProps: false});
  await act(async () => undefined);
  return {
    told,
    answers,
    notices: store.notices,
    shown: () => result.current.shownOwners,
    choose: (owners: number[]) =>
      act(async () => result.current.onChangeSelectCalendarsModal(owners)),
  };
};

it.each([
  [[2], ['2: 2']],
  [[1, 3], ['2: 0']],
  [
    [4, 1, 2],
    ['3: 0', '4: 1'],
  ],
  [[], ['1: 0', '2: 0', '3: 0']],
])('a choice of %j tells the service the least', async (owners, changes) => {
  const {told, answers, choose, shown} = await open();
  await answers[0]();
  await choose(owners);
  expect(told).toEqual(changes);
  expect(shown()).toEqual(owners);
});

it('what the service says late or refuses undoes no choice', async () => {
  const {answers, choose, notices, shown} = await open();
  await choose([4]);
  await answers[0]();
  expect(shown()).toEqual([4]);
  await answers[1]();
  expect(shown()).toEqual([4]);
  expect(notices()).toEqual(['Something went wrong. Please try later']);
});
