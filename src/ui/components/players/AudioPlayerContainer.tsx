/*
 * Runs one recording: user actions and the media's reports become actions of
 * `audioPlaybackReducer`, and the resulting state is drawn by `AudipPlayerComponent`. Play and
 * pause reach the media only as that state, through `isPlaying`; seeking alone goes straight to it
 * through `playerRef`. Effects bring in what happens outside: a given length, being disabled,
 * going offline and another player that starts.
 */
import {memo, useCallback, useEffect, useReducer, useRef} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {useAppDispatch} from '@/core/store/hooks';
import type {MediaHandle} from '@/platform/audio/types';
import {useLatest} from '@/ui/hooks/useLatest';
import {useOffline} from '@/ui/hooks/useOffline';
import {toInk} from '@/ui/theme/contrast';
import {useTheme} from '@/ui/theme/useTheme';
import {AudipPlayerComponent} from './AudipPlayerComponent';
import {audioPlaybackReducer, idlePlayback} from './audioPlayback';
import {takeSound} from './takeSound';

export type AudioPlayerProps = {
  url?: string;
  /** The length in milliseconds, where it is known before loading. */
  mmsDuration?: number;
  /** Without it the tenant's colour. */
  color?: string;
  /**
   * Holds no media, but still answers: a press calls `onPlayStart`, and the player sounds as soon as
   * it is enabled. So a long list of messages loads only the one that plays.
   */
  disabled?: boolean;
  onPlayStart?: () => void;
};

const AudioPlayer = ({
  url = '',
  mmsDuration,
  color,
  disabled = false,
  onPlayStart,
}: AudioPlayerProps) => {
  const {primary} = useTheme().colors;
  const {isOfflineMode, skipInOffline} = useOffline();
  const appDispatch = useAppDispatch();
  const [playback, dispatch] = useReducer(audioPlaybackReducer, idlePlayback);
  const playerRef = useRef<MediaHandle>(null);
  const {isPlaying} = playback;
  // Lets the callbacks below read current values without depending on them, so they aren't made
  // anew whenever playback starts or stops.
  const latest = useLatest({onPlayStart, isPlaying, isEnded: playback.isEnded});

  // Milliseconds become the seconds that the rest of the player counts in: 8000 gives 8. A missing
  // length and 0 are both skipped, which leaves the length to the media's own report.
  useEffect(() => {
    if (mmsDuration) {
      dispatch({type: 'lengthGiven', duration: mmsDuration / 1000});
    }
  }, [mmsDuration]);

  useEffect(() => {
    if (disabled) {
      dispatch({type: 'disabled'});
    }
  }, [disabled]);

  useEffect(() => {
    if (isOfflineMode) {
      dispatch({type: 'paused'});
    }
  }, [isOfflineMode]);

  // While this player sounds it holds the sound, and whoever takes it next calls back to pause
  // this one. What `takeSound` returns serves as the effect's cleanup, so it runs on pause and on
  // unmounting too.
  useEffect(
    () => (isPlaying ? takeSound(() => dispatch({type: 'paused'})) : undefined),
    [isPlaying],
  );

  // Offline, `skipInOffline` keeps the whole start from running, so `onPlayStart` isn't called
  // either.
  const startPlay = useCallback(
    () =>
      skipInOffline(() => {
        latest.current.onPlayStart?.();
        // After the end the media stands at its last position, so it must go back to 0 before it
        // sounds again. A disabled player has no media and so no handle; the optional call then
        // does nothing.
        if (latest.current.isEnded) {
          playerRef.current?.seek(0);
        }
        dispatch({type: 'started'});
      }),
    [skipInOffline, latest],
  );

  const pausePlay = useCallback(() => dispatch({type: 'paused'}), []);

  const onSliderEditing = useCallback((position: number) => {
    // Negative positions are dropped, and so is NaN, for which the comparison is false.
    if (position >= 0) {
      // The state hears of the move before the media is told to seek; the media answers later
      // through `onSeek`.
      dispatch({type: 'moved'});
      playerRef.current?.seek(position);
    }
  }, []);

  // The media's reports go to the reducer unchanged. A reducer's `dispatch` keeps its identity, so
  // these callbacks need no dependencies and stay the same from render to render.
  const onProgress = useCallback(
    (position: number) => dispatch({type: 'progressed', position}),
    [],
  );
  const onSeek = useCallback((position: number) => dispatch({type: 'seeked', position}), []);
  const onLoadStart = useCallback(() => dispatch({type: 'loadStarted'}), []);
  const onLoad = useCallback((duration: number) => dispatch({type: 'loaded', duration}), []);
  const onEnd = useCallback(() => dispatch({type: 'ended'}), []);

  // Whether to tell the user is read before `failed` is dispatched, while `latest` still says if
  // the recording was meant to sound.
  const onError = useCallback(
    (message: string) => {
      console.warn(message);
      // A message that nobody asked to hear may fail in silence.
      if (latest.current.isPlaying) {
        appDispatch(addNotification({text: 'This recording cannot be played right now'}));
      }
      dispatch({type: 'failed'});
    },
    [appDispatch, latest],
  );

  return (
    <AudipPlayerComponent
      uri={url}
      isPlaying={isPlaying}
      isLoading={playback.isLoading}
      duration={playback.duration}
      playSeconds={playback.playSeconds}
      color={color || toInk(primary)}
      disabled={disabled}
      playerRef={playerRef}
      startPlay={startPlay}
      pausePlay={pausePlay}
      onSliderEditing={onSliderEditing}
      onProgress={onProgress}
      onSeek={onSeek}
      onPause={pausePlay}
      onLoadStart={onLoadStart}
      onLoad={onLoad}
      onEnd={onEnd}
      onError={onError}
    />
  );
};

/** A recording on one line. Another address is another recording: its player starts anew. */
export const AudioPlayerContainer = memo((props: AudioPlayerProps) => (
  <AudioPlayer key={props.url} {...props} />
));
