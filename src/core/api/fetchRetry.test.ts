import {ApiConnectionError, ApiError} from '@/core/api/apiErrors';
import {apiFetch} from '@/core/api/apiFetch';
import {authService} from '@/core/services';
import {fetchRetry} from './fetchRetry';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));
jest.mock('@/core/services', () => ({authService: {getCaller: jest.fn(() => 'me')}}));

const request = {method: 'post', url: '/api/pages'} as const;
const service = jest.mocked(apiFetch);
const noAnswer = new ApiConnectionError();
const created = {status: 200, data: 'page'} as never;

beforeEach(() => {
  service.mockReset();
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

const settle = async <Result>(result: Promise<Result>) => {
  await jest.advanceTimersByTimeAsync(300_000);
  return result;
};

it.each([
  ['no answer', noAnswer, 3, {isNetworkError: true}],
  ['a service in trouble', new ApiError('', 500), 3, {isNetworkError: false, status: 500}],
  ['a refusal', new ApiError('', 404), 1, {isNetworkError: false, status: 404}],
])('after %s', async (_, failure, tries, result) => {
  service.mockRejectedValue(failure);
  expect(await settle(fetchRetry(request))).toMatchObject({isError: true, ...result});
  expect(service).toHaveBeenCalledTimes(tries);
});

it('isn’t repeated in the name of the next user', async () => {
  service.mockRejectedValue(noAnswer);
  const result = fetchRetry(request);
  jest.mocked(authService.getCaller).mockReturnValue('next' as never);
  expect(await settle(result)).toMatchObject({isError: true, isNetworkError: true});
  expect(service).toHaveBeenCalledTimes(1);
  jest.mocked(authService.getCaller).mockReturnValue('me' as never);
});

describe('a call that creates something', () => {
  /** The service has made it so many seconds after the call. */
  const madeAfter = (seconds: number) => {
    const start = Date.now();
    return async () => (Date.now() - start >= 1000 * seconds ? 'page' : undefined);
  };

  it.each([
    ['no answer', noAnswer, 0],
    ['a conflict', new ApiError('', 409), 0],
    ['no answer of a slow service', noAnswer, 17],
    ['a gateway that has given up', new ApiError('', 504), 17],
  ])('isn’t repeated when its result comes after %s', async (_, failure, seconds) => {
    service.mockRejectedValue(failure);
    const result = fetchRetry(request, {findResult: madeAfter(seconds)});
    expect(await settle(result)).toEqual(created);
    expect(service).toHaveBeenCalledTimes(1);
  });

  it('is repeated once the service must have acted', async () => {
    service.mockRejectedValueOnce(noAnswer).mockResolvedValue(created);
    const result = fetchRetry(request, {findResult: async () => undefined});
    await jest.advanceTimersByTimeAsync(19_000);
    expect(service).toHaveBeenCalledTimes(1);
    expect(await settle(result)).toEqual(created);
    expect(service).toHaveBeenCalledTimes(2);
  });

  it.each(['without a network', 'that never answer'])(
    'isn’t repeated after looks %s',
    async kind => {
      service.mockRejectedValueOnce(noAnswer).mockResolvedValue(created);
      const silence = new Promise<never>(() => undefined);
      const findResult = () => (kind === 'that never answer' ? silence : Promise.reject(noAnswer));
      const sentAt = Date.now();
      expect(await settle(fetchRetry(request, {findResult}))).toMatchObject({sentAt});
      expect(service).toHaveBeenCalledTimes(1);
    },
  );

  it('fails when it can’t even be looked for', async () => {
    const findResult = () => Promise.reject(new Error('The id is missing'));
    const result = fetchRetry(request, {findResult, sentAt: 0, comesBack: true});
    expect(await settle(result)).toMatchObject({isNetworkError: false, sentAt: undefined});
    expect(service).not.toHaveBeenCalled();
  });

  it('is only looked for by a caller that comes back, until the service must have acted', async () => {
    service.mockRejectedValueOnce(noAnswer).mockResolvedValue(created);
    const findResult = jest.fn(async () => undefined);
    const ask = (sentAt?: number) => fetchRetry(request, {findResult, comesBack: true, sentAt});
    const first = ask();
    await jest.advanceTimersByTimeAsync(1000);
    const {sentAt} = (await first) as {sentAt: number};
    expect(await ask(sentAt)).toMatchObject({isError: true, sentAt});
    expect(findResult).toHaveBeenCalledTimes(2);
    expect(service).toHaveBeenCalledTimes(1);
    await jest.advanceTimersByTimeAsync(20_000);
    expect(await ask(sentAt)).toEqual(created);
  });

  it('waits no longer when the phone’s clock is put back after it was sent', async () => {
    service.mockResolvedValue(created);
    const sentAt = Date.now() + 3_600_000;
    const options = {findResult: async () => undefined, comesBack: true, sentAt};
    expect(await settle(fetchRetry(request, options))).toEqual(created);
  });
});
