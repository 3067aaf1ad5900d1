import {ApiServerError, ProfileDisabledApiError} from './apiErrors';
import type {ApiRequest} from './apiTypes';
import {UserService} from './UserService';

const disabled = new ProfileDisabledApiError();
const broken = new ApiServerError(500);

it.each([
  {name: 'an active profile is left alone', me: null, activation: null, calls: 1, error: null},
  {name: 'a disabled one is activated', me: disabled, activation: null, calls: 2, error: null},
  {name: 'a refusal says why', me: disabled, activation: broken, calls: 2, error: disabled},
  {name: 'other trouble is passed on', me: broken, activation: null, calls: 1, error: broken},
])('$name', async ({me, activation, calls, error}) => {
  const endpoint = jest.fn(async ({url}: ApiRequest) => {
    const failure = url.endsWith('/tryActivate') ? activation : me;
    if (failure) {
      throw failure;
    }
    return {status: 200, data: {}};
  });
  const users = new UserService({getEndpoint: async () => endpoint} as never);
  const thrown = await users.activateDisabledUserWithIvites().catch(failure => failure);
  expect(thrown ?? null).toBe(error);
  expect(endpoint).toHaveBeenCalledTimes(calls);
});
