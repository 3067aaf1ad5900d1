import {act, render, screen} from '@testing-library/react-native';
import {Platform} from 'react-native';
import {createOfflineTestStore} from '@/testing/createOfflineTestStore';
import {VideoPlayerContainer} from './VideoPlayerContainer';

const mockListeners = new Map<string, (event: object) => void>();
const mockPlayer = {
  status: 'loading',
  duration: 0,
  play: () => undefined,
  pause: () => undefined,
  addListener: (name: string, listener: (event: object) => void) => {
    mockListeners.set(name, listener);
    return {remove: () => undefined};
  },
};
jest.mock('expo-video', () => ({useVideoPlayer: () => mockPlayer, VideoView: () => null}));
jest.mock('@/platform/audio/audioMode', () => ({holdAudioMode: () => () => undefined}));

it('shows that it loads until Android has the picture, and again when the film stalls', () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const {wrapper} = createOfflineTestStore();
  render(<VideoPlayerContainer url="https://quillora.example/roof.mp4" />, {wrapper});
  const tell = (name: string, event: object) => act(() => mockListeners.get(name)?.(event));
  const change = (status: string) => {
    mockPlayer.status = status;
    tell('statusChange', {status});
  };

  tell('timeUpdate', {currentTime: 0});
  tell('sourceLoad', {duration: 8});
  expect(screen.getByLabelText('Loading')).toBeTruthy();
  change('readyToPlay');
  tell('timeUpdate', {currentTime: 0.25});
  expect(screen.queryByLabelText('Loading')).toBeNull();
  change('loading');
  tell('timeUpdate', {currentTime: 0.25});
  expect(screen.getByLabelText('Loading')).toBeTruthy();
});
