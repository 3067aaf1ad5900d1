import {renderHook} from '@testing-library/react-native';
import {ApiConnectionError} from '@/core/api/apiErrors';
import {apiFetch} from '@/core/api/apiFetch';
import {MeasureType, MeasureUnit} from '@/health/healthCodes';
import {useAddMeasurements} from './useAddMeasurements';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));
jest.mock('@/core/services', () => ({authService: {getCaller: () => 'me'}}));
jest.mock('@/core/logging/log', () => ({log: jest.fn()}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('a weight whose answer was lost is saved once, also when it is the same as before', async () => {
  const weight = {MeasureId: MeasureType.Weight, Value: 80.4};
  const saved = [{...weight, CreatedOn: '2026-09-01T08:00:00Z'}];
  let posts = 0;
  // A read gives the newest record alone. After the first post that is still the old 80.4, so an
  // equal value can't be proof that the post arrived; the creation time has to tell.
  jest.mocked(apiFetch).mockImplementation(async ({data: {method}}) => {
    if (method === 'GET') {
      return {status: 200, data: saved.slice(-1)} as never;
    }
    posts += 1;
    // The first never gets there, the answer to the second is lost.
    if (posts > 1) {
      saved.push({...weight, CreatedOn: new Date().toISOString()});
    }
    throw new ApiConnectionError();
  });
  const {result} = renderHook(useAddMeasurements);
  const record = {...weight, UserId: 'guid', MeasureUnitId: MeasureUnit.Kilogram};
  const saving = result.current([record]);
  // The clock is fake, so waits between attempts end only when it is moved. Awaiting the save
  // before this would hang.
  await jest.advanceTimersByTimeAsync(60_000);
  await saving;
  // Two records are the old one and the new one; a third would be a double save.
  expect(saved).toHaveLength(2);
  expect(posts).toBe(2);
});
