import {useCallback, useEffect, useRef, useState} from 'react';
import {Animated, Easing, Platform} from 'react-native';
import {hasNativeDriver} from '@/ui/theme/motion';

const SHOW_TIME = 220;
const HIDE_TIME = 160;
/** How long the system may take to say that its window is gone; Android never says it. */
const DISMISS_LIMIT = Platform.OS === 'android' ? 0 : 400;

type Presence = {
  isVisible: boolean;
  /** Hides it for a while, which is no closing. */
  isAway?: boolean;
  onShow?: () => void;
  onHide: () => void;
};

/**
 * Keeps a modal on the screen until it has finished hiding. `onHide` then comes exactly once, also
 * when the modal's owner removes it at once: a sheet runs the chosen action there.
 */
export const usePresence = ({isVisible, isAway = false, onShow, onHide}: Presence) => {
  const isShown = isVisible && !isAway;
  const [isPresent, setIsPresent] = useState(isShown);
  /** 0 is hidden, 1 is shown. */
  const progress = useRef(new Animated.Value(0)).current;
  const owesHide = useRef(false);
  const latest = useRef({onShow, onHide});
  latest.current = {onShow, onHide};

  const reportHidden = useCallback(() => {
    if (owesHide.current) {
      owesHide.current = false;
      latest.current.onHide();
    }
  }, []);

  if (isShown && !isPresent) {
    setIsPresent(true);
  }

  useEffect(() => {
    if (!isPresent) {
      if (isVisible) {
        return undefined;
      }
      const timer = setTimeout(reportHidden, DISMISS_LIMIT);
      return () => clearTimeout(timer);
    }
    owesHide.current = true;
    const motion = Animated.timing(progress, {
      toValue: isShown ? 1 : 0,
      duration: isShown ? SHOW_TIME : HIDE_TIME,
      easing: isShown ? Easing.out(Easing.cubic) : Easing.in(Easing.quad),
      useNativeDriver: hasNativeDriver,
    });
    motion.start(({finished}) => {
      if (finished && isShown) {
        latest.current.onShow?.();
      } else if (finished) {
        setIsPresent(false);
      }
    });
    return () => motion.stop();
  }, [isPresent, isVisible, isShown, progress, reportHidden]);

  useEffect(() => reportHidden, [reportHidden]);

  return {isShown, isPresent, progress, onDismiss: isVisible ? undefined : reportHidden};
};
