import {setAudioModeAsync, useAudioPlayer} from 'expo-audio';
import {useEffect, useImperativeHandle, useRef} from 'react';
import type {MediaProps} from './types';

/** Plays a recording, also while the phone is switched to silent. */
export const AudioElement = ({url, isPaused, ref, ...reports}: MediaProps) => {
  const player = useAudioPlayer(url, {updateInterval: 250});
  const latest = useRef(reports);
  latest.current = reports;

  useEffect(() => {
    let isLoaded = false;
    latest.current.onLoadStart?.();
    const subscription = player.addListener('playbackStatusUpdate', status => {
      const {onLoad, onProgress, onEnd, onError} = latest.current;
      if (status.error) {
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
      }
    });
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
    if (player.currentStatus.error) {
      player.replace(url);
    }
    setAudioModeAsync({playsInSilentMode: true}).catch(error => console.warn(error));
    player.play();
  }, [player, url, isPaused]);

  return null;
};
