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
      if (device.isLocked) {
        device.openOverLock(call);
      }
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
