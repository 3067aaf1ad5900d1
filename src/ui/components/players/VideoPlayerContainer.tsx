import {useEffect, useRef, useState} from 'react';
import type {MediaHandle} from '@/platform/video/types';
import {useTheme} from '@/ui/theme/useTheme';
import {getVideoTime} from './playerTimes';
import {takeSound} from './takeSound';
import {VideoPlayer} from './VideoPlayer';

type VideoPlayerContainerProps = {
  url: string;
  /** Whether the film waits for the user at first; later changes have no effect. */
  isPaused?: boolean;
};

/** A film that fills the area given to it. A tap shows or hides its controls. */
export const VideoPlayerContainer = ({url, isPaused = false}: VideoPlayerContainerProps) => {
  const theme = useTheme();
  const player = useRef<MediaHandle>(null);
  const [paused, setPaused] = useState(isPaused);
  const [showControls, setShowControls] = useState(true);
  const [state, setState] = useState<'loading' | 'ready' | 'broken'>('loading');
  /** Position of the slider, from 0 to 1. */
  const [progress, setProgress] = useState(0);
  const [length, setLength] = useState(0);
  const [playerCurrentTime, setPlayerCurrentTime] = useState('');
  /** The next report still tells of the place that the user has just left. */
  const isSeekPending = useRef(false);
  const duration = length ? getVideoTime(length) : '';

  useEffect(() => (paused ? undefined : takeSound(() => setPaused(true))), [paused]);

  // A place chosen before the film was loaded is taken now.
  const handleLoad = (newLength: number) => {
    setState('ready');
    setLength(newLength);
    if (progress > 0) {
      player.current?.seek(progress * newLength);
    }
  };

  // Late reports of a film that has ended or been paused leave the slider where it is.
  const handleProgress = (position: number, seekableLength: number) => {
    setState(now => (now === 'broken' ? now : 'ready'));
    setPlayerCurrentTime(getVideoTime(position));
    if (isSeekPending.current) {
      isSeekPending.current = false;
    } else if (!paused && seekableLength > 0) {
      setProgress(Math.min(1, position / seekableLength));
    }
  };

  const moveTo = (newProgress: number) => {
    setProgress(newProgress);
    isSeekPending.current = true;
    player.current?.seek(newProgress * length);
  };

  const playOrStop = () => {
    if (progress === 1) {
      player.current?.seek(0);
    }
    setPaused(!paused);
  };

  return (
    <VideoPlayer
      url={url}
      theme={theme}
      isLoading={state === 'loading'}
      isBroken={state === 'broken'}
      player={player}
      paused={paused}
      showControls={showControls}
      value={progress}
      playerCurrentTime={playerCurrentTime}
      duration={duration}
      onLoadStart={() => setState('loading')}
      onLoad={handleLoad}
      onProgress={handleProgress}
      onPause={() => setPaused(true)}
      onEnd={() => {
        setProgress(1);
        setPlayerCurrentTime(duration);
        setPaused(true);
      }}
      onError={message => {
        setPaused(true);
        setState('broken');
        setShowControls(true);
        console.warn(message);
      }}
      playOrStop={playOrStop}
      toggleShowControls={() => setShowControls(isShown => !isShown)}
      onSlidingCompleted={moveTo}
    />
  );
};
