import {getGlobalConfig} from '@/core/config/globalConfig';
import {healthStore} from '@/platform/healthStore';

/** One edition reads no health data: its builds have neither the permissions nor their texts. */
const isAvailable = () => getGlobalConfig()?.isSyncHealthDataAvailable ?? false;

/** Access to the phone's health store. A failure counts as a refusal. */
export const healthManager = {
  isAvailable,

  /** Whether the store may be read. Never asks the user. */
  checkIsAuthorized: async (): Promise<boolean> => {
    try {
      return isAvailable() && (await healthStore.checkAccess());
    } catch (failure) {
      console.warn('The health store does not tell whether it may be read', failure);
      return false;
    }
  },

  /** Asks the user. */
  authorize: async (): Promise<boolean> => {
    try {
      return isAvailable() && (await healthStore.requestAccess());
    } catch (failure) {
      console.warn('The health store gives no access', failure);
      return false;
    }
  },
};
