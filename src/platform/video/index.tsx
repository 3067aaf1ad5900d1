import {useEventListener} from 'expo';
import {useVideoPlayer, VideoView} from 'expo-video';
import {useEffect, useImperativeHandle} from 'react';
import type {VideoElementProps} from './types';

export const VideoElement = ({
  url,
  isPaused,
  ref,
  style,
  onLoadStart,
  onLoad,
  onProgress,
  onSeek,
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
  useEventListener(player, 'sourceLoad', ({duration}) => onLoad?.(duration));
  useEventListener(player, 'timeUpdate', ({currentTime}) =>
    onProgress?.(currentTime, player.duration),
  );
  useEventListener(player, 'playToEnd', () => onEnd?.());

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
    } else {
      player.play();
    }
  }, [player, isPaused]);

  return <VideoView player={player} nativeControls={false} contentFit="contain" style={style} />;
};
