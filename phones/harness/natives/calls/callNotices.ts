import type {CallNotice} from '../../device';
import type {NativeLibrary} from '../../host';

/** Android's notices with buttons, one of which can open a screen over the lock. */
export const callNotices: NativeLibrary = ({device}) => ({
  NotifeeApiModule: {
    getConstants: () => ({ANDROID_API_LEVEL: 36}),
    createChannel: async () => undefined,
    displayNotification: async (call: CallNotice) => {
      const {id, title, body, data} = call;
      const others = device.notices.filter(notice => notice.id !== id);
      device.notices = [...others, {id, title, body, data, isPush: false, call}];
      if (call.android.asForegroundService) {
        device.beginWork(call);
      } else if (device.isLocked) {
        device.openOverLock(call);
      }
    },
    /** The notice of a work can outlast it: after a push has run the script unseen. */
    stopForegroundService: async () => {
      device.notices = device.notices.filter(({call}) => !call?.android.asForegroundService);
    },
    cancelAllNotificationsWithIds: async (ids: string[]) => {
      device.notices = device.notices.filter(({id}) => !ids.includes(id));
      for (const ring of device.overLock.filter(({id}) => ids.includes(id))) {
        ring.close();
      }
    },
    getDisplayedNotifications: async () =>
      device.notices.map(({id, call}) => ({id, notification: call ?? {id, android: {}}})),
  },
});
