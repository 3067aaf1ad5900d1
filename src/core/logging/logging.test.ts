import {configureStore} from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import {
  appConfigUpdated,
  appError,
  identifyAppSuccess,
  resetAppData,
} from '@/core/actions/appActions';
import {logoutSuccess} from '@/core/actions/loginActions';
import {setGlobalConfig} from '@/core/config/globalConfig';
import {crashReports} from '@/platform/crashReports';
import {files} from '@/platform/files';
import {startStore} from '@/testing/startStore';
import {actionLoggerSaga, logAction} from './actionLoggerSaga';
import {crashlyticsSaga} from './crashlyticsSaga';
import {logFilePath} from './fileLogger';
import {warn} from './log';

jest.mock('@/platform/crashReports', () => ({
  crashReports: {
    log: jest.fn(),
    recordError: jest.fn(),
    setUserId: jest.fn(),
    setAttributes: jest.fn(),
  },
}));
jest.mock('@/platform/files', () => {
  const texts = new Map<string, string>();
  return {
    files: {
      documentsPath: 'file:///documents',
      exists: async (path: string) => texts.has(path),
      readText: async (path: string) => texts.get(path),
      writeText: async (path: string, text: string) => texts.set(path, text),
      appendText: async (path: string, text: string) => texts.set(path, texts.get(path) + text),
      remove: async (path: string) => texts.delete(path),
    },
  };
});

const startWorkflow = (workflow: () => Generator) => {
  const runner = createSagaMiddleware();
  const store = configureStore({
    reducer: () => 0,
    middleware: getDefault => getDefault().concat(runner),
  });
  runner.run(workflow);
  return store;
};

const lines = () => jest.mocked(crashReports.log).mock.calls.map(([line]) => line);
beforeEach(() => jest.mocked(crashReports.log).mockClear());

class RequestError extends Error {
  override name = 'RequestError';
  override cause = {headers: {Authorization: 'Bearer abc'}};
}
const shared = {id: 1};

it.each([
  ['a bare word', 'acme', undefined],
  ['push topics', ['YW5uLmJlcmdlckBleGFtcGxlLmNvbQ', '11'], '[null,null]'],
  ['a bare id', 11, '11'],
  ['a sentence', 'Call me back', undefined],
  ['nothing', undefined, undefined],
  [
    'secrets at any depth',
    {a: {password: 'x', access_token: {b: 1}}, list: [{inviteToken: 'x', refreshToken: null}]},
    '{"a":{"password":"*****","access_token":"*****"},"list":[{"inviteToken":"*****","refreshToken":"*****"}]}',
  ],
  ['headers', {headers: {Authorization: 'Bearer abc'}}, '{"headers":{"Authorization":"*****"}}'],
  [
    'what the user captured',
    {contentId: 5, answers: [{FormControlId: 7, Value: 38.5, text: 'Mould'}], isFinal: true},
    '{"contentId":5,"answers":[{"FormControlId":7}],"isFinal":true}',
  ],
  [
    'an address',
    {url: 'https://acme.example/session/join?token=abc&x=1'},
    '{"url":"https://acme.example/session/join"}',
  ],
  ['an error', {error: new RequestError('Refused')}, '{"error":"RequestError: Refused"}'],
  ['the same object twice', {a: shared, b: shared, c: [shared]}, '{"a":{"id":1},"c":[null]}'],
])('an action with %s', (_, payload, text) => {
  logAction({type: '[APP]TEST', payload});
  const members = text ? `{"payload":${text}}` : '{}';
  expect(lines()).toEqual([`custom log: Type: [APP]TEST, Payload: ${members}`]);
});

it('cuts long payloads, and leaves out actions that carry the whole state', () => {
  logAction({type: 'persist/REHYDRATE', payload: 'x'});
  logAction({type: 'SET', payload: Array.from({length: 5000}, (_, id) => ({id}))});
  expect(lines()).toHaveLength(1);
  expect(lines()[0]).toHaveLength('custom log: Type: SET, Payload: '.length + 300);
});

it('keeps a log file only while the configuration wants one', async () => {
  const store = startWorkflow(actionLoggerSaga);
  const setFileLogging = async (enableFileLogging: boolean) => {
    setGlobalConfig({enableFileLogging} as never);
    store.dispatch(enableFileLogging ? identifyAppSuccess() : appConfigUpdated());
    await new Promise(setImmediate);
  };
  const print = jest.spyOn(console, 'log').mockImplementation(() => undefined);

  await setFileLogging(true);
  warn('Low battery');
  await new Promise(setImmediate);
  expect(await files.readText(logFilePath)).toMatch(/^Logs:\n(.*\n)*\d{4}-.*Z WARN Low battery\n$/);
  expect(print).toHaveBeenCalledWith('Low battery');

  await setFileLogging(false);
  warn('Quiet');
  expect(await files.exists(logFilePath)).toBe(false);
  expect(print).not.toHaveBeenCalledWith('Quiet');
});

it('fails nobody when the crash reporter does', () => {
  const print = jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  jest.mocked(crashReports.log).mockImplementationOnce(() => {
    throw new Error('No settings file');
  });
  expect(() => warn('Low battery')).not.toThrow();
  expect(print).toHaveBeenCalled();
});

it('reports an unexpected error that the app survived', () => {
  const store = startWorkflow(crashlyticsSaga);
  store.dispatch(appError({name: 'Server error', message: 'GET_CONTENT_REQUEST'}));
  expect(lines()).toEqual([
    expect.stringContaining('"Server error". Message: "GET_CONTENT_REQUEST"'),
  ]);
  expect(crashReports.recordError).toHaveBeenCalledWith(
    expect.objectContaining({message: 'GET_CONTENT_REQUEST'}),
  );
});

it('names nobody in crash reports after a log-out', () => {
  const {dispatch} = startStore({workflows: [crashlyticsSaga]});
  dispatch(resetAppData());
  dispatch(logoutSuccess({keepIdentity: false}));
  expect(crashReports.setUserId).toHaveBeenLastCalledWith('');
  expect(crashReports.setAttributes).toHaveBeenLastCalledWith(
    expect.objectContaining({UserEmail: '', UserName: '', TenantSubdomain: ''}),
  );
});
