import {useMemo, useRef} from 'react';
import {Animated, type LayoutChangeEvent, PanResponder} from 'react-native';
import {hasNativeDriver} from '@/ui/theme/motion';
import {useStripAbove} from './SheetPanel';

/** From here on a finger's way is a swipe, not a shaky press. */
const SLOP = 8;
/** A low sheet leaves the finger less way to the window's edge: a third of its height is enough. */
const COMPLETE_DISTANCE = 100;
const COMPLETE_SPEED = 0.6;
const TOP_LINE_HEIGHT = 64;

type SwipeDown = {isEnabled: boolean; isTopLineOnly: boolean; onComplete?: () => void};

/** Lets a finger pull a sheet down. A short pull springs back. */
export const useSwipeDown = ({isEnabled, isTopLineOnly, onComplete}: SwipeDown) => {
  const offset = useRef(new Animated.Value(0)).current;
  const place = useRef({top: 0, height: Number.POSITIVE_INFINITY});
  const topLineEnd = useStripAbove() + TOP_LINE_HEIGHT;
  const latest = useRef({isEnabled, isTopLineOnly, topLineEnd, onComplete});
  latest.current = {isEnabled, isTopLineOnly, topLineEnd, onComplete};

  const handlers = useMemo(() => {
    const springBack = () =>
      Animated.spring(offset, {
        toValue: 0,
        bounciness: 0,
        useNativeDriver: hasNativeDriver,
      }).start();
    return PanResponder.create({
      // `y0` has no value before the sheet follows the finger; `moveY - dy` is where that began.
      onMoveShouldSetPanResponder: (_, {dx, dy, moveY}) =>
        latest.current.isEnabled &&
        dy > SLOP &&
        dy > Math.abs(dx) &&
        (!latest.current.isTopLineOnly ||
          moveY - dy < place.current.top + latest.current.topLineEnd),
      onPanResponderMove: (_, {dy}) => offset.setValue(Math.max(0, dy)),
      onPanResponderRelease: (_, {dy, vy}) => {
        const distance = Math.min(COMPLETE_DISTANCE, place.current.height / 3);
        if (dy > distance || vy > COMPLETE_SPEED) {
          latest.current.onComplete?.();
        } else {
          springBack();
        }
      },
      onPanResponderTerminate: springBack,
    }).panHandlers;
  }, [offset]);

  return {
    offset,
    handlers,
    onLayout: ({nativeEvent}: LayoutChangeEvent) => {
      place.current = {top: nativeEvent.layout.y, height: nativeEvent.layout.height};
    },
  };
};
