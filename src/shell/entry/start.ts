import './installFirst';
import {AppRegistry, AppState} from 'react-native';
import {
  handleVoipNotificationTask,
  invokePressActionForVoipNotificationTask,
} from '@/conference/voip/voipBackgroundTasks';
import {lazyScreen} from '@/core/navigation/lazyScreen';
import {setUpBackgroundTasks} from '@/platform/backgroundTasks';
import {componentNames} from './componentNames';
import {followTimeZone} from './followTimeZone';
import {HeadlessCheck} from './HeadlessCheck';

const IncomingCall = lazyScreen(
  () => import('@/conference/voip/LockScreenVoipNotificationContainer'),
);

/**
 * Everything that must stand before the first screen: the phone may start the app's script only to
 * deliver a message. Gives the component that the phone shows.
 */
export const start = () => {
  setUpBackgroundTasks({
    onMessage: handleVoipNotificationTask,
    onNoticeAction: invokePressActionForVoipNotificationTask,
  });
  AppState.addEventListener('change', followTimeZone);
  AppRegistry.registerComponent(componentNames.name, () => HeadlessCheck);
  AppRegistry.registerComponent(componentNames.appIncomingCallAndroid, () => IncomingCall);
  return HeadlessCheck;
};
