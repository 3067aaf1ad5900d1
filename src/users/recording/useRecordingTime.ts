import {useEffect, useRef, useState} from 'react';
import {
  recordingInProcessSelector,
  recordingStartDateSelector,
} from '@/core/selectors/conferenceSelectors';
import {isStartedContentSelector} from '@/core/selectors/sessionSelectors';
import {useAppSelector} from '@/core/store/hooks';

const getSeconds = () => Math.round(Date.now() / 1000);

/**
 * Seconds since the recording began, or null while none runs. It counts by itself: a start that is told
 * anew while the recording runs, or a clock that is set, doesn't make it jump.
 */
export const useRecordingTime = () => {
  const isStarted = useAppSelector(isStartedContentSelector);
  const isInProcess = useAppSelector(recordingInProcessSelector);
  const startDate = useAppSelector(recordingStartDateSelector);
  const newestStart = useRef(startDate);
  newestStart.current = startDate;
  const [seconds, setSeconds] = useState<number | null>(null);
  const isRunning = isStarted && isInProcess;

  useEffect(() => {
    if (!isRunning || !newestStart.current) {
      return;
    }
    setSeconds(getSeconds() - newestStart.current);
    const ticking = setInterval(() => setSeconds(count => (count ?? 0) + 1), 1000);
    return () => {
      clearInterval(ticking);
      setSeconds(null);
    };
  }, [isRunning]);

  return seconds;
};
