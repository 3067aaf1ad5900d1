/*
 * Checks which country the lookup at Apple is given, with region, app facts and network all
 * mocked.
 */
import {getLocales} from 'expo-localization';
import {appStore} from '.';

jest.mock('expo-localization', () => ({getLocales: jest.fn()}));
jest.mock('../appInfo', () => ({
  appInfo: {system: 'ios', applicationId: 'com.example.app', version: '3.4.0'},
}));

it.each([
  ['DE', 'DE'],
  [null, 'US'],
])("asks Apple's store of an iPhone's own country (%s)", async (regionCode, country) => {
  jest.mocked(getLocales).mockReturnValue([{regionCode} as ReturnType<typeof getLocales>[0]]);
  // Newer than the mocked 3.4.0, hence the true below.
  const answer = {results: [{version: '3.5.0', trackViewUrl: 'https://apps.apple.com/app/id1'}]};
  const ask = jest.spyOn(globalThis, 'fetch').mockResolvedValue(Response.json(answer));
  await expect(appStore.isNewerVersionAvailable()).resolves.toBe(true);
  // The ampersand matches only while the country follows another parameter in the query.
  expect(ask).toHaveBeenCalledWith(expect.stringContaining(`&country=${country}`));
});
