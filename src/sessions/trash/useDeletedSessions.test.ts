import {act, renderHook} from '@testing-library/react-native';
import {apiFetch} from '@/core/api/apiFetch';
import {createOfflineTestStore} from '@/testing/createOfflineTestStore';
import {useDeletedSessions} from './useDeletedSessions';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));

it('a failed search stays failed when an older one is answered late', async () => {
  const answers: PromiseWithResolvers<{status: number; data: unknown}>[] = [];
  jest.mocked(apiFetch).mockImplementation(() => {
    const answer = Promise.withResolvers<{status: number; data: unknown}>();
    answers.push(answer);
    return answer.promise;
  });
  const {wrapper} = createOfflineTestStore();
  const {result} = renderHook(useDeletedSessions, {wrapper});
  act(() => result.current.onSearch('r'));
  act(() => result.current.onSearch('re'));
  await act(async () => answers[2].reject(new Error()));
  await act(async () => answers[1].resolve({status: 200, data: []}));
  expect(result.current).toMatchObject({isFailed: true, isProcessing: false});
});
