import {addBatteryLevelListener, addBatteryStateListener, getBatteryLevelAsync} from 'expo-battery';
import {toPercent} from './toPercent';
import type {Battery} from './types';

const getLevel = async () => toPercent(await getBatteryLevelAsync());

export const battery: Battery = {
  getLevel,
  onLevel: listener => {
    const tell = async () => {
      const level = await getLevel();
      if (level !== null) {
        listener(level);
      }
    };
    // Android tells of the level only when it becomes low, and of the state with each change of both.
    const subscriptions = [addBatteryLevelListener(tell), addBatteryStateListener(tell)];
    return () => {
      for (const subscription of subscriptions) {
        subscription.remove();
      }
    };
  },
};
