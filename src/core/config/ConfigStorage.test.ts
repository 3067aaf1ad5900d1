/*
 * Runs the real configuration service, its storage and the JSON storage over a map of texts, with
 * the application identifier as the switch between editions. The cases follow a setting from the
 * edition's default through a change and a reset, and compare what is stored with what is
 * published globally.
 */
import {JsonStorage} from '@/core/storage/JsonStorage';
import {appInfo} from '@/platform/appInfo';
import type {AppConfig} from './appConfig';
import {ConfigService} from './ConfigService';
import {ConfigStorage} from './ConfigStorage';
import {getGlobalConfig} from './globalConfig';

// The object stays mutable: `createConfig` sets the identifier on it, and the storage reads it
// anew whenever it needs the defaults.
jest.mock('@/platform/appInfo', () => ({appInfo: {applicationId: ''}}));

const createConfig = (applicationId: string, stored?: string) => {
  appInfo.applicationId = applicationId;
  const texts = new Map(stored ? [['CONFIG_SETTINGS', stored]] : []);
  // Another call builds services with an empty cache over the same texts, as a restart of the app
  // would.
  const start = () =>
    new ConfigService(
      new ConfigStorage(
        new JsonStorage({
          read: async key => texts.get(key) ?? null,
          write: async (key, text) => void texts.set(key, text),
          remove: async key => void texts.delete(key),
        }),
      ),
    );
  return {texts, start, config: start()};
};

it.each<{appId: string; expected: Partial<AppConfig>}>([
  {
    appId: 'com.vorlan.react',
    expected: {appName: 'Quillora', authClientId: 'quillora_mobile', forceAppUpdate: false},
  },
  {
    appId: 'com.pexar.view',
    expected: {
      appName: 'RazodOrod',
      authRedirectUrl: 'com.pexar.view.identityserver://oauthredirect',
      isSyncHealthDataAvailable: false,
      defaultThemeColor: '#0089CF',
    },
  },
  {
    appId: 'com.vorlan.quillora.health',
    expected: {
      apiHost: expect.stringMatching(/[^/]\/health$/),
      authLogoutRedirectUrl: 'com.vorlan.quillora.health.identityserver://logout',
      isSyncHealthDataAvailable: true,
      defaultThemeColor: '#1b4965',
    },
  },
  {appId: 'com.unknown', expected: {appId: 'com.unknown', authClientId: '', authRedirectUrl: ''}},
  {appId: 'default', expected: {appId: 'default', authClientId: ''}},
])('$appId has settings of its own', async ({appId, expected}) => {
  // An unknown identifier gets the general defaults but keeps its own name as `appId`, so that
  // field is checked in every row.
  expect(await createConfig(appId).config.get()).toMatchObject({appId, ...expected});
});

it('keeps only what differs from the edition, and publishes each change', async () => {
  const {config, texts, start} = createConfig('com.pexar.view');
  // This edition already has `forceAppUpdate: true`, so of these two settings only `webrtcDomain`
  // reaches the disk.
  await config.update({webrtcDomain: 'bridge.example', forceAppUpdate: true});
  await config.update({enableFileLogging: true});
  const stored = () => JSON.parse(texts.get('CONFIG_SETTINGS') ?? 'null');
  expect(stored()).toEqual({webrtcDomain: 'bridge.example', enableFileLogging: true});
  // The new instance has to merge the stored text with the defaults itself, and must arrive at
  // what the last update published.
  expect(await start().get()).toEqual(getGlobalConfig());

  // Both values are back at the edition's defaults, so no difference is left to store.
  await config.update({webrtcDomain: '', enableFileLogging: false});
  expect(stored()).toBeNull();

  await config.update({resolution: '720'});
  await config.reset();
  expect(stored()).toBeNull();
  expect(getGlobalConfig()).toMatchObject({resolution: '540', appName: 'RazodOrod'});
});

it('starts with the edition when the changes on the phone are broken', async () => {
  // The text breaks off after the colon, so parsing throws and the edition's defaults are used
  // alone.
  const {config} = createConfig('com.pexar.view', '{"resolution":');
  await config.initGlobalConfig();
  expect(getGlobalConfig()).toMatchObject({resolution: '540', appName: 'RazodOrod'});
});
