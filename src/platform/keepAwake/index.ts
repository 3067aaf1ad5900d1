import {activateKeepAwakeAsync, deactivateKeepAwake} from 'expo-keep-awake';
import type {KeepAwake} from './types';

export const keepAwake: KeepAwake = {
  activate: tag => void activateKeepAwakeAsync(tag),
  deactivate: tag => void deactivateKeepAwake(tag),
};
