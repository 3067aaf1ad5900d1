import {act, renderHook} from '@testing-library/react-native';
import {apiFetch} from '@/core/api/apiFetch';
import {createOfflineTestStore} from '@/testing/createOfflineTestStore';
import {useFormRecords} from './useFormRecords';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));
jest.mock('@/core/services', () => ({signalR: {on: jest.fn(), off: jest.fn()}}));

const record = (Id: number) => ({Id, UserId: 11, ContentFormId: 5, CreatedOn: '2026-03-08T10:00'});

it('a list that was on its way does not bring a deleted record back', async () => {
  let answer = (_: unknown) => {};
  jest.mocked(apiFetch).mockReturnValue(new Promise<never>(resolve => (answer = resolve as never)));
  const {result} = renderHook(() => useFormRecords(5), createOfflineTestStore());
  act(() => result.current.forget(1));
  await act(async () => answer({status: 200, data: {Records: [record(1), record(2)]}}));
  expect(result.current.records.map(({formRecordId}) => formRecordId)).toEqual([2]);
});

it('nor does the answer to an earlier question, which comes last', async () => {
  const answers: ((answer: unknown) => void)[] = [];
  jest
    .mocked(apiFetch)
    .mockImplementation(() => new Promise<never>(resolve => answers.push(resolve as never)));
  const {result} = renderHook(() => useFormRecords(5), createOfflineTestStore());
  act(() => result.current.reload(true));
  act(() => result.current.forget(1));
  await act(async () => answers[1]({status: 200, data: {Records: [record(2)]}}));
  await act(async () => answers[0]({status: 200, data: {Records: [record(1), record(2)]}}));
  expect(result.current.records.map(({formRecordId}) => formRecordId)).toEqual([2]);
});
