import {act, renderHook} from '@testing-library/react-native';
import {apiFetch} from '@/core/api/apiFetch';
import {createOfflineTestStore} from '@/testing/createOfflineTestStore';
import {useFormPrototypes} from './useFormPrototypes';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));
beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());

it('keeps the forms that were there when they cannot be loaded anew', async () => {
  const {wrapper, notices} = createOfflineTestStore();
  jest.mocked(apiFetch).mockResolvedValue({status: 200, data: [{FormId: 5, Name: 'Chimney'}]});
  const {result} = renderHook(useFormPrototypes, {wrapper});
  await act(async () => {});
  jest.mocked(apiFetch).mockRejectedValue(new Error('500'));
  await act(async () => result.current.refresh());
  expect(result.current).toMatchObject({
    prototypes: [{formName: 'Chimney'}],
    isFailed: false,
    isRefreshing: false,
  });
  expect(notices).toEqual(["Can't load forms. Please try later."]);
});
