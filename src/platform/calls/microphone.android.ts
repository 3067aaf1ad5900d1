import {Platform} from 'react-native';
import notifee, {AndroidForegroundServiceType, AndroidImportance} from 'react-native-notify-kit';
import {untilCallsEnd} from '../audio/audioMode';

const channel = {id: 'call', name: 'Running Call', importance: AndroidImportance.LOW};

/** Later versions see by the phone's own call that the microphone is wanted. */
const [FIRST, LAST] = [30, 33];
const isTakenAway = Number(Platform.Version) >= FIRST && Number(Platform.Version) <= LAST;

notifee.registerForegroundService(async () => {
  await untilCallsEnd();
  // The notice would stay if a push had run the script before, unseen: the library doesn't hear of the end then.
  await notifee.stopForegroundService();
});

/**
 * Behind other apps, and with a dark screen, Android 11 to 13 record silence, unless such a notice was shown while the
 * app was in front.
 */
export const keepMicrophone = async () => {
  if (isTakenAway) {
    await notifee.createChannel(channel);
    await notifee.displayNotification({
      id: channel.id,
      title: 'In a call',
      android: {
        channelId: channel.id,
        smallIcon: 'call',
        pressAction: {id: 'default', launchActivity: 'default'},
        asForegroundService: true,
        foregroundServiceTypes: [AndroidForegroundServiceType.FOREGROUND_SERVICE_TYPE_MICROPHONE],
      },
    });
  }
};
