import {act, renderHook} from '@testing-library/react-native';
import type {PropsWithChildren} from 'react';
import {Provider} from 'react-redux';
import {ApiError} from '@/core/api/apiErrors';
import {apiFetch} from '@/core/api/apiFetch';
import {startStore} from '@/testing/startStore';
import {useTopicMessages} from './useTopicMessages';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));
jest.mock('@/core/services', () => ({signalR: {}}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it.each([
  {status: 500, calls: 4},
  {status: 404, calls: 1},
])(
  'a discussion that fails with $status says so once, and is asked for $calls times in a minute',
  async one => {
    jest.spyOn(console, 'warn').mockImplementation();
    jest
      .mocked(apiFetch)
      .mockReset()
      .mockImplementation(async () => {
        await new Promise(resolve => setTimeout(resolve, 1000));
        throw new ApiError('', one.status);
      });
    const store = startStore();
    const topic = {contentId: 7, topicId: 8, topicType: 2};
    renderHook(() => useTopicMessages(topic), {
      wrapper: ({children}: PropsWithChildren) => <Provider store={store}>{children}</Provider>,
    });
    for (let second = 0; second < 60; second += 1) {
      await act(() => jest.advanceTimersByTimeAsync(1000));
    }
    expect(apiFetch).toHaveBeenCalledTimes(one.calls);
    expect(store.notices()).toEqual(['Error']);
  },
);
