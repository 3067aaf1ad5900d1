import {useIsFocused} from '@react-navigation/native';
import {configureStore} from '@reduxjs/toolkit';
import {act, render} from '@testing-library/react-native';
import {AppState} from 'react-native';
import {Provider} from 'react-redux';
import {setOfflineModeRequest} from '@/core/actions/appActions';
import {joinSessionConference} from '@/core/actions/sessionActions';
import {rootReducer} from '@/core/store/rootReducer';
import {files} from '@/platform/files';
import {recorder} from '@/platform/recorder';
import {AudioRecorderComponent} from './AudioRecorderComponent';
import {AudioRecorderContainer} from './AudioRecorderContainer';

jest.mock('./AudioRecorderComponent', () => ({AudioRecorderComponent: jest.fn(() => null)}));
jest.mock('@/core/permissions/devicePermissions', () => ({
  checkDeviceAudioPermissions: async () => true,
}));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: jest.fn(),
}));
jest.mock('@/platform/recorder', () => ({
  recorder: {start: jest.fn(async () => undefined), stop: jest.fn()},
}));
jest.mock('@/platform/files', () => ({
  files: {documentsPath: 'file:///documents', remove: jest.fn(async () => undefined)},
}));

const press = () => jest.mocked(AudioRecorderComponent).mock.lastCall?.[0];

const start = async () => {
  const store = configureStore({
    reducer: rootReducer,
    middleware: getDefault => getDefault({serializableCheck: false}),
  });
  const changeAppState = jest.spyOn(AppState, 'addEventListener');
  const onRecorded = jest.fn();
  jest.mocked(useIsFocused).mockReturnValue(true);
  const draw = () => (
    <Provider store={store}>
      <AudioRecorderContainer
        isDisabled={false}
        onRecorded={onRecorded}
        onSend={jest.fn()}
        onGiveUp={jest.fn()}
      />
    </Provider>
  );
  const {unmount, rerender} = render(draw());
  const coverScreen = () => {
    jest.mocked(useIsFocused).mockReturnValue(false);
    rerender(draw());
  };
  await act(async () => press()?.openRecorder());
  await act(async () => press()?.startRecord());
  const [path, report] = jest.mocked(recorder.start).mock.lastCall ?? [];
  jest.mocked(recorder.stop).mockResolvedValue(path ?? null);
  await act(async () => report?.(2300));
  const leaveApp = () => {
    for (const [, tell] of changeAppState.mock.calls) {
      tell('background');
    }
  };
  const close = () => press()?.closeRecorder();
  return {store, onRecorded, unmount, coverScreen, leaveApp, report, close};
};
type Started = Awaited<ReturnType<typeof start>>;

it.each([
  {
    name: 'the network goes',
    end: ({store}: Started) => store.dispatch(setOfflineModeRequest()),
  },
  {name: 'a call begins', end: ({store}: Started) => store.dispatch(joinSessionConference())},
  {name: 'the screen before a call covers it', end: ({coverScreen}: Started) => coverScreen()},
  {name: 'the phone ends it', end: ({report}: Started) => report?.(0)},
  {name: 'its screen goes', end: ({unmount}: Started) => unmount()},
  {name: 'the user leaves the app', end: ({leaveApp}: Started) => leaveApp()},
  {name: 'the user closes it', end: ({close}: Started) => close(), isGone: true},
])('has its answer to what becomes of a recording when $name', async ({end, isGone = false}) => {
  jest.mocked(files.remove).mockClear();
  const started = await start();
  await act(async () => void end(started));
  expect(started.onRecorded.mock.calls).toEqual(
    isGone ? [] : [[{path: expect.stringMatching(/^\[DOCUMENTS_PATH\].*aac$/), duration: 2300}]],
  );
  expect(files.remove).toHaveBeenCalledTimes(isGone ? 1 : 0);
});

it('begins once however often the user taps, and again after a failure', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const {close} = await start();
  await act(async () => close());
  jest
    .mocked(recorder.start)
    .mockClear()
    .mockRejectedValueOnce(new Error('The microphone is taken'));
  await act(async () => {
    press()?.startRecord();
    press()?.startRecord();
  });
  expect(recorder.start).toHaveBeenCalledTimes(1);
  await act(async () => press()?.startRecord());
  expect(recorder.start).toHaveBeenCalledTimes(2);
});
