import {configureStore} from '@reduxjs/toolkit';
import {renderHook} from '@testing-library/react-native';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import {ApiConnectionError, ApiError} from '@/core/api/apiErrors';
import {apiFetch} from '@/core/api/apiFetch';
import {useAddSession} from './useAddSession';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));
jest.mock('@/core/services', () => ({authService: {getCaller: () => 'me'}}));
jest.mock('@/core/logging/log', () => ({log: jest.fn()}));

const hour = 3_600_000;
const session = {Description: 'Gable', FolderId: null};

/** A service whose clock is an hour ahead, and whose answers to a creation get lost. */
const start = () => {
  const made: {Id: number; Description: string; CreatedOn: string}[] = [];
  const world = {made, isListLost: false, creationFailure: new ApiConnectionError() as Error};
  const now = () => new Date(Date.now() + hour);
  const add = (Description: string) =>
    made.unshift({Id: made.length + 1, Description, CreatedOn: now().toISOString()});
  jest.mocked(apiFetch).mockImplementation(async ({data: {method, data}}) => {
    if (method === 'post') {
      add((data as typeof session).Description);
      throw world.creationFailure;
    }
    if (world.isListLost) {
      throw new ApiConnectionError();
    }
    return {status: 200, data: made, date: now().toUTCString()} as never;
  });
  const store = configureStore({reducer: () => ({currentUser: {Id: 7}, session: {content: null}})});
  const wrapper = ({children}: {children: ReactNode}) => (
    <Provider store={store}>{children}</Provider>
  );
  const {result} = renderHook(useAddSession, {wrapper});
  const addSession = async (wanted: typeof session) => {
    const answer = result.current(wanted);
    answer.catch(() => undefined); // the test hears of it below
    await jest.advanceTimersByTimeAsync(60_000);
    return answer;
  };
  return {...world, world, add, addSession};
};

beforeEach(() => jest.useFakeTimers({now: new Date('2026-01-05T12:00:00.400Z')}));
afterEach(() => jest.useRealTimers());
const pass = (time: number) => jest.setSystemTime(Date.now() + time);

it('a session whose answer was lost is found, at once or at the next press', async () => {
  const {world, made, add, addSession} = start();
  add('Gable');
  pass(hour);
  expect(await addSession(session)).toBe(2);

  pass(hour);
  world.isListLost = true;
  await expect(addSession(session)).rejects.toThrow(ApiConnectionError);
  pass(hour);
  await expect(addSession(session)).rejects.toThrow(ApiConnectionError);
  world.isListLost = false;
  add('Gable');
  expect(await addSession(session)).toBe(3);
  expect(made).toHaveLength(4);

  // Found is found: the next one is a new one.
  pass(hour);
  expect(await addSession(session)).toBe(5);
});

it('another name, or a refusal, is no lost answer', async () => {
  const {world, made, addSession} = start();
  world.isListLost = true;
  await expect(addSession(session)).rejects.toThrow(ApiConnectionError);
  world.isListLost = false;
  expect(await addSession({...session, Description: 'Chimney'})).toBe(2);
  world.creationFailure = new ApiError('', 403);
  await expect(addSession(session)).rejects.toThrow(ApiError);
  expect(made).toHaveLength(3);
});
