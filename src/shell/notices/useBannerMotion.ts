import {useEffect, useMemo} from 'react';
import {Animated, type GestureResponderEvent, PanResponder} from 'react-native';
import {useLatest} from '@/ui/hooks/useLatest';
import {hasNativeDriver} from '@/ui/theme/motion';

const HIDDEN_OFFSET = -150;
const SHOW_TIME = 5000;
/** Let go further up than this, the banner leaves. */
const DISMISS_TRAVEL = -20;
const DRAG_START = 1;

const heightOf = ({nativeEvent}: GestureResponderEvent) => nativeEvent.pageY;

/**
 * Slides a banner in from above and, some time after its last message, out again. A finger can push
 * it out before.
 */
export const useBannerMotion = (message: unknown, onClose: () => void) => {
  const latestOnClose = useLatest(onClose);

  const {offset, handlers, slideIn, slideOut, isDragged} = useMemo(() => {
    const offset = new Animated.Value(HIDDEN_OFFSET);
    let isLeaving = false;
    let isDragged = false;
    let touchedAt = 0;
    const spring = (toValue: number, onEnd?: () => void) =>
      Animated.spring(offset, {toValue, bounciness: 0, useNativeDriver: hasNativeDriver}).start(
        ({finished}) => finished && onEnd?.(),
      );
    const slideIn = () => {
      isLeaving = false;
      spring(0);
    };
    const slideOut = () => {
      isLeaving = true;
      spring(HIDDEN_OFFSET, () => latestOnClose.current());
    };
    const handlers = PanResponder.create({
      onStartShouldSetPanResponderCapture: event => {
        touchedAt = heightOf(event);
        return false; // it may become a press
      },
      // A banner that is on its way out can't be held.
      onMoveShouldSetPanResponder: (_, {dx, dy}) =>
        !isLeaving && Math.max(Math.abs(dx), Math.abs(dy)) >= DRAG_START,
      onPanResponderGrant: () => {
        isDragged = true;
      },
      onPanResponderMove: event => {
        if (!isLeaving) {
          offset.setValue(Math.min(0, heightOf(event) - touchedAt));
        }
      },
      onPanResponderRelease: event => {
        // A mouse that lets go still reports a click, which comes before the next turn.
        setTimeout(() => {
          isDragged = false;
        });
        if (!isLeaving) {
          (heightOf(event) - touchedAt < DISMISS_TRAVEL ? slideOut : slideIn)();
        }
      },
      onPanResponderTerminate: () => {
        isDragged = false;
        if (!isLeaving) {
          slideIn();
        }
      },
    }).panHandlers;
    return {offset, handlers, slideIn, slideOut, isDragged: () => isDragged};
  }, [latestOnClose]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each message has its full time
  useEffect(() => {
    slideIn();
    const timer = setTimeout(slideOut, SHOW_TIME);
    return () => clearTimeout(timer);
  }, [message, slideIn, slideOut]);
  useEffect(() => () => offset.stopAnimation(), [offset]);

  return {offset, handlers, isDragged};
};
