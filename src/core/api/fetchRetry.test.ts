import {ApiConnectionError, ApiError} from '@/core/api/apiErrors';
import {apiFetch} from '@/core/api/apiFetch';
import {authService} from '@/core/services';
import {fetchRetry} from './fetchRetry';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));
jest.mock('@/core/services', () => ({authService: {getCaller: jest.fn(() => 'me')}}));
jest.mock('@/platform/crashReports', () => ({crashReports: {log: jest.fn()}}));

const request = {method: 'post', url: '/api/pages'} as const;
const service = jest.mocked(apiFetch);
const noAnswer = new ApiConnectionError();
const created = {status: 200, data: 'page'} as never;

beforeEach(() => service.mockReset());

it.each([
  ['no answer', noAnswer, 3, {isNetworkError: true}],
  ['a service in trouble', new ApiError('', 500), 3, {isNetworkError: false, status: 500}],
  ['a refusal', new ApiError('', 404), 1, {isNetworkError: false, status: 404}],
])('after %s', async (_, failure, tries, result) => {
  service.mockRejectedValue(failure);
  expect(await fetchRetry(request, {delay: 1})).toMatchObject({isError: true, ...result});
  expect(service).toHaveBeenCalledTimes(tries);
});

describe('a call that creates something', () => {
  it.each([
    ['no answer', noAnswer],
    ['a conflict', new ApiError('', 409)],
  ])('isn’t repeated when its result is there after %s', async (_, failure) => {
    service.mockRejectedValue(failure);
    const findResult = async () => 'page';
    expect(await fetchRetry(request, {delay: 1, findResult})).toEqual(created);
    expect(service).toHaveBeenCalledTimes(1);
  });

  it('isn’t repeated while nobody can tell whether its result is there', async () => {
    service.mockRejectedValueOnce(noAnswer).mockResolvedValue(created);
    const findResult = () => Promise.reject(noAnswer);
    expect(await fetchRetry(request, {delay: 1, findResult})).toMatchObject({isError: true});
    expect(service).toHaveBeenCalledTimes(1);
  });

  it('isn’t repeated in the name of the next user', async () => {
    service.mockRejectedValue(noAnswer);
    const result = fetchRetry(request, {delay: 1});
    jest.mocked(authService.getCaller).mockReturnValue('next' as never);
    expect(await result).toMatchObject({isError: true, isNetworkError: true});
    expect(service).toHaveBeenCalledTimes(1);
  });
});
