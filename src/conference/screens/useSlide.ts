import {useEffect} from 'react';
import {useSharedValue, withTiming} from 'react-native-reanimated';
import {TIMING_CONFIG} from '@/conference/stageConstants';

/** Goes over to each new value as all that lies over the stage does; the first one holds at once. */
export const useSlide = (target: number) => {
  const value = useSharedValue(target);
  useEffect(() => {
    value.value = withTiming(target, TIMING_CONFIG);
  }, [target, value]);
  return value;
};
