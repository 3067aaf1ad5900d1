import {useEventListener} from 'expo';
import {useVideoPlayer, VideoView} from 'expo-video';
import {useEffect, useImperativeHandle, useRef} from 'react';
import {Platform} from 'react-native';
import {holdAudioMode, listeningMode, setAudioMode} from '../audio/audioMode';
import type {VideoElementProps} from './types';

/** Android tells an unknown length as a number far below zero. */
const lengthOf = (seconds: number) => Math.max(seconds, 0);

/**
 * A call, also one that only rang, leaves an iPhone in a mode for speech, and the library stays in it: in
 * Bluetooth headphones a film would sound like a telephone.
 */
const prepareSound = async () => {
  if (Platform.OS === 'ios') {
    await setAudioMode(listeningMode).catch(error => console.warn(error));
  }
};

export const VideoElement = ({
  url,
  isPaused,
  ref,
  style,
  onLoadStart,
  onLoad,
  onProgress,
  onSeek,
  onPause,
  onEnd,
  onError,
}: VideoElementProps) => {
  const player = useVideoPlayer(url, newPlayer => {
    newPlayer.timeUpdateEventInterval = 0.25;
  });
  useEventListener(player, 'statusChange', ({status, error}) => {
    if (status === 'loading') {
      onLoadStart?.();
    } else if (status === 'error') {
      onError?.(error?.message ?? 'The video could not be played');
    }
  });
  /** Android tells of length and time also while it waits for the picture. */
  const hasNoPicture = () => Platform.OS === 'android' && player.status === 'loading';
  const tellLength = useRef(onLoad);
  tellLength.current = length => {
    onLoad?.(lengthOf(length));
    if (hasNoPicture()) {
      onLoadStart?.();
    }
  };
  useEventListener(player, 'sourceLoad', ({duration}) => tellLength.current?.(duration));
  useEffect(() => {
    // What lies on the phone can be there before anybody listens.
    if (player.status === 'readyToPlay') {
      tellLength.current?.(player.duration);
    }
  }, [player]);
  useEventListener(player, 'timeUpdate', ({currentTime}) => {
    if (!hasNoPicture()) {
      onProgress?.(currentTime, lengthOf(player.duration));
    }
  });
  useEventListener(player, 'playToEnd', () => onEnd?.());
  useEventListener(player, 'playingChange', () => {
    // While it waits for more of the film it is still playing.
    if (!player.playing && player.status === 'readyToPlay') {
      onPause?.();
    }
  });

  useImperativeHandle(ref, () => ({
    seek: position => {
      player.currentTime = position;
      onSeek?.(position);
    },
  }));

  // Only here is the view mounted: an earlier call has no effect.
  useEffect(() => {
    if (isPaused) {
      player.pause();
      return undefined;
    }
    if (player.status === 'error') {
      player.replaceAsync(url).catch(() => undefined);
    }
    let isWanted = true;
    const release = holdAudioMode();
    prepareSound().then(() => isWanted && player.play());
    return () => {
      isWanted = false;
      release();
    };
  }, [player, url, isPaused]);

  return <VideoView player={player} nativeControls={false} contentFit="contain" style={style} />;
};
