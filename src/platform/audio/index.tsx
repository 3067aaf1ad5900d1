import {type AudioStatus, useAudioPlayer} from 'expo-audio';
import {useEffect, useImperativeHandle, useRef} from 'react';
import {holdAudioMode, keepAudioSessionActive, listeningMode, setAudioMode} from './audioMode';
import type {MediaProps} from './types';

const SILENCE_LIMIT = 1000;

/** Plays a recording, also while the phone is switched to silent. */
export const AudioElement = ({url, isPaused, ref, ...reports}: MediaProps) => {
  const player = useAudioPlayer(url || null, {
    updateInterval: 250,
    keepAudioSessionActive,
  });
  const latest = useRef({...reports, isPaused});
  latest.current = {...reports, isPaused};
  /** The library tells of an error once, and then no more. */
  const hasFailed = useRef(false);

  useEffect(() => {
    let isLoaded = false;
    let wasPlaying = false;
    hasFailed.current = false;
    latest.current.onLoadStart?.();
    const report = (status: AudioStatus) => {
      const {onLoad, onProgress, onPause, onEnd, onError} = latest.current;
      if (status.error) {
        hasFailed.current = true;
        onError?.(status.error);
        return;
      }
      if (status.isLoaded && !isLoaded) {
        isLoaded = true;
        onLoad?.(status.duration);
      }
      if (status.didJustFinish) {
        onEnd?.();
      } else if (status.playing) {
        onProgress?.(status.currentTime, status.duration);
      } else if (wasPlaying && status.timeControlStatus === 'paused') {
        onPause?.();
      }
      // After a call the phone would go on by itself, though the user sees it paused.
      if (status.playing && latest.current.isPaused) {
        player.pause();
      }
      // A player that waits for more data counts as playing.
      wasPlaying = status.playing || (wasPlaying && status.timeControlStatus !== 'paused');
    };
    const subscription = player.addListener('playbackStatusUpdate', report);
    // A file on the phone can be loaded before the listener is there.
    report(player.currentStatus);
    return () => subscription.remove();
  }, [player]);

  useImperativeHandle(ref, () => ({
    seek: position => {
      player.seekTo(position).then(
        () => latest.current.onSeek?.(position),
        error => latest.current.onError?.(String(error)),
      );
    },
  }));

  useEffect(() => {
    if (isPaused) {
      player.pause();
      return;
    }
    if (hasFailed.current) {
      hasFailed.current = false;
      player.replace(url);
    }
    let isWanted = true;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const play = () => {
      player.play();
      // During a phone call Android plays nothing, and says nothing of it.
      timer = setTimeout(() => {
        const {isLoaded, isBuffering, playing} = player.currentStatus;
        if (isLoaded && !isBuffering && !playing) {
          latest.current.onPause?.();
        }
      }, SILENCE_LIMIT);
    };
    const release = holdAudioMode();
    // A quiet notice may have left the phone in a mode in which nothing sounds.
    setAudioMode(listeningMode)
      .catch(error => console.warn(error))
      .then(() => isWanted && play());
    return () => {
      isWanted = false;
      clearTimeout(timer);
      release();
    };
  }, [player, url, isPaused]);

  return null;
};
