/*
 * Asks the phone once per mount whether it can scan; a failed check counts as no.
 */
import {useEffect, useState} from 'react';
import {checkLidarAvailable} from '@/platform/depthScanner';

/** Whether this phone can scan: `[isLidarAvailable, isChecking]`. */
export const useLidarScanner = () => {
  // Undefined until the answer comes, which the hook returns as `[false, true]`; a positive answer
  // then gives `[true, false]`.
  const [isLidarAvailable, setIsLidarAvailable] = useState<boolean>();
  useEffect(() => {
    let isWanted = true;
    checkLidarAvailable()
      .catch(error => {
        console.debug('The phone could not tell whether it can scan', error);
        return false;
      })
      .then(isAvailable => isWanted && setIsLidarAvailable(isAvailable));
    return () => {
      // An answer after unmounting is dropped.
      isWanted = false;
    };
  }, []);
  return [isLidarAvailable ?? false, isLidarAvailable === undefined] as const;
};
