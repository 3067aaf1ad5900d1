import {useCallback, useEffect, useRef} from 'react';
import {useLatest} from './useLatest';

/**
 * Does something only while the component still shows. A form's answer that comes after the form was
 * closed must not close the next one.
 */
export const useWhileShown = (action: () => void) => {
  const isShown = useRef(true);
  const latestAction = useLatest(action);
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);
  return useCallback(() => {
    if (isShown.current) {
      latestAction.current();
    }
  }, [latestAction]);
};
