/*
 * Drives the service and its storage against a mocked remote source, reading a number, a list and
 * an object from the same raw value. This shows how each reader falls back when the value has the
 * wrong shape, the wrong source or can't be fetched.
 */
import {log} from '@/core/logging/log';
import {remoteConfig} from '@/platform/remoteConfig';
import {RemoteConfigStorage} from './RemoteConfigStorage';
import {RemoteConfigService} from './remoteConfigService';

jest.mock('@/core/logging/log', () => ({log: jest.fn()}));
jest.mock('@/platform/remoteConfig', () => ({
  remoteConfig: {fetchAndActivate: jest.fn(), getValue: jest.fn()},
}));

const service = new RemoteConfigService(new RemoteConfigStorage());
const readAll = async () => [
  await service.getMinimumActiveBuildVersion(),
  await service.getApiEndpoints(),
  await service.getMaintenanceStatus(),
];
/**
 * In the order of `readAll`: no minimum build, no endpoints, no maintenance notice.
 */
const neutral = [0, [], null];

beforeEach(() => jest.clearAllMocks());

// Broken JSON logs twice, for the list and the object; `Number` gives NaN without throwing, which
// becomes 0 in silence.
it.each([
  {name: 'no JSON', value: '{"name":', expected: neutral, lines: 2},
  {name: 'a record where a list belongs', value: '{"a":1}', expected: [0, [], {a: 1}], lines: 0},
  {name: 'a number', value: '7', expected: [7, [], 7], lines: 0},
])('reads $name, asking anew each time', async ({value, expected, lines}) => {
  jest.mocked(remoteConfig.getValue).mockReturnValue({value, source: 'remote'});
  expect(await readAll()).toEqual(expected);
  // Three reads make three fetches, since no answer is kept between them.
  expect(remoteConfig.fetchAndActivate).toHaveBeenCalledTimes(3);
  expect(log).toHaveBeenCalledTimes(lines);
});

it('stays neutral without a network and where the operators have set nothing', async () => {
  // The value is usable, but its source is not `remote`, so it must be ignored.
  jest.mocked(remoteConfig.getValue).mockReturnValue({value: '7', source: 'default'});
  expect(await readAll()).toEqual(neutral);

  jest.mocked(remoteConfig.getValue).mockReturnValue({value: '7', source: 'remote'});
  jest.mocked(remoteConfig.fetchAndActivate).mockRejectedValue(new Error('no network'));
  expect(await readAll()).toEqual(neutral);
});
