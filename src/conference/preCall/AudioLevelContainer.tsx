import {useEffect, useRef} from 'react';
import {Animated} from 'react-native';
import {isStartedContentSelector} from '@/core/selectors/sessionSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {appInfo} from '@/platform/appInfo';
import {levelMeter} from '@/platform/recorder';
import {hasNativeDriver} from '@/ui/theme/motion';
import {localTrackSelector} from '../devices/localTracks';
import {AudioLevel, MAX_HEIGHT, MIN_HEIGHT} from './AudioLevel';

/** In decibels. Phones measure silence differently. */
const MIN_VOLUME_LEVEL = appInfo.system === 'ios' ? -35 : -130;
const MAX_VOLUME_LEVEL = 0;

const audioTrackSelector = localTrackSelector('audio');

/** Shows users that their microphone hears them. */
export const AudioLevelContainer = () => {
  const level = useRef(new Animated.Value(MAX_VOLUME_LEVEL)).current;
  // In the call the microphone belongs to it alone.
  const isLive = useAppSelector(
    state => audioTrackSelector(state)?.muted === false && !isStartedContentSelector(state),
  );

  useEffect(() => {
    const show = (toValue: number) =>
      Animated.spring(level, {toValue, useNativeDriver: hasNativeDriver}).start();
    if (!isLive) {
      show(MIN_VOLUME_LEVEL);
      return undefined;
    }
    levelMeter.start(show).catch(failure => {
      console.warn('The microphone shows no level', failure);
      show(MIN_VOLUME_LEVEL);
    });
    return () => void levelMeter.stop();
  }, [isLive, level]);

  const height = level.interpolate({
    inputRange: [MIN_VOLUME_LEVEL, MAX_VOLUME_LEVEL],
    outputRange: [MIN_HEIGHT, MAX_HEIGHT],
    extrapolate: 'clamp',
  });
  return <AudioLevel height={height} />;
};
