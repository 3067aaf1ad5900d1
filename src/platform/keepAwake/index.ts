import {activateKeepAwakeAsync, deactivateKeepAwake} from 'expo-keep-awake';
import type {KeepAwake} from './types';

// Behind other apps Android may have no window of the app left: there is nothing to keep on.
const ignore = () => undefined;

export const keepAwake: KeepAwake = {
  activate: tag => void activateKeepAwakeAsync(tag).catch(ignore),
  deactivate: tag => void deactivateKeepAwake(tag).catch(ignore),
};
