import {AppState, DeviceEventEmitter} from 'react-native';

let isOverLock = false;
DeviceEventEmitter.addListener('callScreenShown', () => {
  isOverLock = true;
});
AppState.addEventListener('change', state => {
  isOverLock &&= state === 'active';
});

export const isRingOverLock = () => isOverLock;
