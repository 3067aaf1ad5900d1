import {act, renderHook} from '@testing-library/react-native';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import {ApiConnectionError, ApiError} from '@/core/api/apiErrors';
import {apiFetch} from '@/core/api/apiFetch';
import {showAlert} from '@/platform/alert';
import {startStore} from '@/testing/startStore';
import {CalendarEventTypes} from '../records/calendarCodes';
import type {Draft} from './draft';
import {useFindEvent} from './useFindEvent';
import {useSave} from './useSave';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));
jest.mock('@/core/services', () => ({authService: {getCaller: () => 'me'}}));
jest.mock('@/platform/alert', () => ({showAlert: jest.fn()}));

const visit = {
  type: CalendarEventTypes.Event,
  title: 'Visit',
  description: null,
  startDate: '2024-05-03T10:00:00.000Z',
  endDate: '2024-05-03T11:00:00.000Z',
  attendees: [3],
};
const request = {method: 'post', url: '/api/calendars/7/events', data: visit};

/** A service that makes events, and whose answers to that can get lost. */
const start = (draft?: Draft) => {
  const made: object[] = [];
  const world = {isAnswerLost: true, isListLost: false};
  jest.mocked(apiFetch).mockImplementation(async ({data: {method, url}}) => {
    if (method === 'post') {
      made.push({
        Id: made.length,
        Type: 0,
        Title: 'Visit',
        StartDate: '2024-05-03T10:00:00Z',
        EndDate: '2024-05-03T11:00:00Z',
        Attendees: [{User: {Id: made.length === 0 ? 4 : 3}}],
      });
    }
    if (method === 'post' ? world.isAnswerLost : world.isListLost) {
      throw new ApiConnectionError();
    }
    const id = /events\/(\d+)$/.exec(url)?.[1];
    return {status: 200, data: id ? made[Number(id)] : made} as never;
  });
  const store = startStore();
  const wrapper = ({children}: {children: ReactNode}) => (
    <Provider store={store}>{children}</Provider>
  );
  const [onSaved, onAnswered] = [jest.fn(), jest.fn()];
  const {result, unmount} = renderHook(
    () => ({form: useSave(onSaved, {draft, onAnswered}), findEvent: useFindEvent()}),
    {wrapper},
  );
  const press = async (isLeaving = false) => {
    const {form, findEvent} = result.current;
    act(() => {
      form.save(request, () => findEvent(7, visit));
      form.save(request, () => findEvent(7, visit));
    });
    if (isLeaving) {
      unmount();
    }
    await act(() => jest.advanceTimersByTimeAsync(600_000));
  };
  return {made, world, onSaved, onAnswered, press};
};

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(showAlert).mockClear();
});
afterEach(() => jest.useRealTimers());

it('one press makes one event, also when its answer is lost', async () => {
  const {made, onSaved, press} = start();
  // Somebody else's visit at the same time isn't this one.
  await apiFetch({data: request}).catch(() => undefined);
  await press();
  expect(made).toHaveLength(2);
  expect(onSaved).toHaveBeenCalledTimes(1);
});

it('an event that nobody could look for is looked for at the next press', async () => {
  const {made, world, onSaved, press} = start();
  await apiFetch({data: request}).catch(() => undefined);
  world.isListLost = true;
  await press();
  expect(showAlert).toHaveBeenCalledWith('', 'Something went wrong. Please try later');
  expect(onSaved).not.toHaveBeenCalled();
  world.isListLost = false;
  await press();
  expect(made).toHaveLength(2);
  expect(onSaved).toHaveBeenCalledTimes(1);
});

it.each([
  ['its user leaves the form', undefined, 0],
  ['a call takes its page away for a while', {}, 1],
])('an event comes to be though %s', async (_, draft, savedCount) => {
  const {made, onSaved, onAnswered, press} = start(draft);
  await apiFetch({data: request}).catch(() => undefined);
  await press(true);
  expect(made).toHaveLength(2);
  expect(onSaved).toHaveBeenCalledTimes(savedCount);
  // What shows the free hours learns of it all the same.
  expect(onAnswered).toHaveBeenCalledTimes(1);
});

it('a refusal is told in the words of the service', async () => {
  const {press} = start();
  const body = {Error: {Message: 'The roof is closed.'}};
  jest.mocked(apiFetch).mockRejectedValue(new ApiError('', 400, body));
  await press();
  expect(apiFetch).toHaveBeenLastCalledWith(
    expect.objectContaining({data: expect.objectContaining(request)}),
  );
  expect(showAlert).toHaveBeenCalledWith('', 'The roof is closed.');
});
