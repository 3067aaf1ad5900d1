import {act, fireEvent, render, screen} from '@testing-library/react-native';
import type {MediaProps} from '@/platform/audio/types';
import {createOfflineTestStore} from '@/testing/createOfflineTestStore';
import {AudioPlayerContainer, type AudioPlayerProps} from './AudioPlayerContainer';

/**
 * Holds an entry only while the media element for that address is mounted; `undefined` therefore
 * means that the player holds no media.
 */
const mockMedia: Record<string, MediaProps> = {};
const mockSeek = jest.fn();
// Jest lifts this call above the imports, so the factory requires React itself and may use outer
// variables only because their names begin with `mock`.
jest.mock('@/platform/audio', () => {
  const {useEffect, useImperativeHandle} = require('react');
  return {
    AudioElement: (props: MediaProps) => {
      useImperativeHandle(props.ref, () => ({seek: mockSeek}));
      // Written at each render, so that tests see the current props and not those of the first
      // render.
      mockMedia[props.url] = props;
      useEffect(
        () => () => {
          delete mockMedia[props.url];
        },
        [props.url],
      );
      return null;
    },
  };
});

beforeEach(() => mockSeek.mockClear());

const Players = ({players}: {players: AudioPlayerProps[]}) =>
  players.map(props => <AudioPlayerContainer key={props.url} {...props} />);

const show = (...players: AudioPlayerProps[]) => {
  const store = createOfflineTestStore();
  const {rerender} = render(<Players players={players} />, {wrapper: store.wrapper});
  return {
    store,
    // Renders in the same tree: a player whose address stays the same keeps its state, and only
    // its props change.
    change: (...changed: AudioPlayerProps[]) => rerender(<Players players={changed} />),
  };
};
const press = (name: string, index = 0) =>
  fireEvent.press(screen.getAllByRole('button', {name})[index]);

it('starts over after the end; a given length is never replaced', () => {
  show({url: 'a', mmsDuration: 8000});
  act(() => mockMedia.a.onLoad?.(7.2));
  press('Play');
  // Both times now read 0:08: the given 8000 ms are 8 seconds, and the 7.2 that the media reported
  // on loading has not replaced them.
  act(() => mockMedia.a.onEnd?.());
  expect(screen.getAllByText('0:08')).toHaveLength(2);
  // A late report
  act(() => mockMedia.a.onProgress?.(7.1, 8));
  expect(screen.getAllByText('0:08')).toHaveLength(2);

  press('Play');
  expect(mockSeek).toHaveBeenCalledWith(0);
  expect(mockMedia.a.isPaused).toBe(false);
});

it('a disabled player holds no media, and sounds as soon as a press has enabled it', () => {
  // The press itself enables the player through `onPlayStart`, as a list would that loads only the
  // recording that plays.
  const {change} = show({url: 'a', disabled: true, onPlayStart: () => change({url: 'a'})});
  expect(mockMedia.a).toBeUndefined();
  press('Play');
  expect(mockMedia.a.isPaused).toBe(false);
  change({url: 'a', disabled: true});
  expect(mockMedia.a).toBeUndefined();
  expect(screen.getByRole('button', {name: 'Play'})).toBeTruthy();
});

it('pauses the player that sounds when another one starts', () => {
  show({url: 'a'}, {url: 'b'});
  press('Play', 0);
  expect(mockMedia.a.isPaused).toBe(false);
  // The first player's button is now called Pause, so the only one left with the name Play belongs
  // to `b`.
  press('Play');
  expect([mockMedia.a.isPaused, mockMedia.b.isPaused]).toEqual([true, false]);
});

it('pauses when the client goes offline, and then starts no more', () => {
  const {store} = show({url: 'a'});
  press('Play');
  act(() => {
    store.setOffline(true);
  });
  expect(mockMedia.a.isPaused).toBe(true);
  press('Play');
  expect(mockMedia.a.isPaused).toBe(true);
  expect(store.notices).toHaveLength(1);
});
