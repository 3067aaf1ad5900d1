import {useMemo, useRef} from 'react';
import {Animated, Easing, PanResponder} from 'react-native';
import {useLatest} from '@/ui/hooks/useLatest';
import {hasNativeDriver} from '@/ui/theme/motion';

/** From here on a finger's way is a swipe, not a shaky press. */
const SLOP = 10;
const COMPLETE_DISTANCE = 50;
const COMPLETE_SPEED = 0.3;

type MonthSwipe = {
  /** 1 for the next month, -1 for the one before. */
  moveMonth: (step: number) => void;
  width: number;
};

/** The months lie side by side: a finger pulls the next one in, or lets go of it too soon. */
export const useMonthSwipe = (swipe: MonthSwipe) => {
  const latest = useLatest(swipe);
  const offset = useRef(new Animated.Value(0)).current;
  const isSwiped = useRef(false);
  const handlers = useMemo(() => {
    const settle = () => {
      // A mouse that lets go still reports a click, which comes before the next turn.
      setTimeout(() => {
        isSwiped.current = false;
      });
      Animated.timing(offset, {
        toValue: 0,
        duration: 200,
        easing: Easing.out(Easing.cubic),
        useNativeDriver: hasNativeDriver,
      }).start();
    };
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_, {dx, dy}) =>
        Math.abs(dx) > SLOP && Math.abs(dx) > Math.abs(dy),
      onPanResponderGrant: () => {
        isSwiped.current = true;
      },
      onPanResponderMove: (_, {dx}) => offset.setValue(dx),
      onPanResponderRelease: (_, {dx, vx}) => {
        if (Math.abs(dx) > COMPLETE_DISTANCE || Math.abs(vx) > COMPLETE_SPEED) {
          const step = dx < 0 ? 1 : -1;
          // Where the finger has pulled the new month to.
          offset.setValue(dx + step * latest.current.width);
          latest.current.moveMonth(step);
        }
        settle();
      },
      onPanResponderTerminate: settle,
    }).panHandlers;
  }, [latest, offset]);
  return {handlers, offset, isSwiped};
};
