import {useLayoutEffect, useState} from 'react';
import {Animated, Easing} from 'react-native';
import {hasNativeDriver} from '@/ui/theme/motion';

const DISTANCE = 80;

/** Lets a message that has just come slide up to its place. The list uses its rows again, so each message counts. */
export const useSlideIn = (messageId: number, isNew: boolean) => {
  const [offset] = useState(() => new Animated.Value(0));
  // biome-ignore lint/correctness/useExhaustiveDependencies: a message is new only once
  useLayoutEffect(() => {
    offset.setValue(isNew ? DISTANCE : 0);
    if (!isNew) {
      return;
    }
    const slide = Animated.timing(offset, {
      toValue: 0,
      duration: 250,
      easing: Easing.linear,
      useNativeDriver: hasNativeDriver,
    });
    slide.start();
    return () => slide.stop();
  }, [messageId]);
  return {transform: [{translateY: offset}]};
};
