import {useEffect} from 'react';
import {batteryLevelSet} from '@/core/actions/sessionActions';
import {useAppDispatch} from '@/core/store/hooks';
import {battery} from '@/platform/battery';

/** The others see how long this phone will last. */
export const useBatteryReports = () => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    let isInCall = true;
    let reported: number | undefined;
    // The call may end before the phone has answered.
    const report = (level: number | null) => {
      if (isInCall && level !== null) {
        dispatch(batteryLevelSet(level));
      }
    };
    battery.getLevel().then(report, () => undefined);
    const end = battery.onLevel(level => {
      if (level !== reported) {
        reported = level;
        report(level);
      }
    });
    return () => {
      isInCall = false;
      end();
    };
  }, [dispatch]);
};
