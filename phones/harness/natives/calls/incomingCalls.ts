import type {App} from '../../app';
import type {CallNotice, Device} from '../../device';
import {startTask} from '../pushes';

const NOTICE_EVENT = 'app.notifee.notification-event';
const WORK_TASK = 'app.notifee.foreground-service-headless-task';
const PRESS = 1;
const BUTTON_PRESS = 2;
const DISMISSED = 0;

type Running = {
  device: Device;
  /** The running app; without one the phone starts its script, unseen. */
  getApp(): App;
  bringToFront(): void;
  setState(state: 'active' | 'background'): void;
};

/** Buttons can have colours. */
const textOf = (title: string) => title.replace(/<[^>]*>/g, '');

/** What the phone's user does with calls that others have started, and with those that run. */
export const createIncomingCalls = ({device, getApp, bringToFront, setState}: Running) => {
  let onUnlocked: (() => void) | undefined;

  device.openOverLock = ({id, android, data}: CallNotice) => {
    const app = getApp();
    const end = app.draw(android.fullScreenAction.mainComponent, data);
    const close = () => {
      device.overLock = device.overLock.filter(ring => ring.id !== id);
      end();
      setState(device.overLock.length > 0 ? 'active' : 'background');
    };
    const openApp = () => {
      onUnlocked = () => {
        app.emit('callScreenUnlocked');
        close();
        bringToFront();
      };
    };
    device.overLock.push({id, openApp, close});
    app.emit('callScreenShown');
    setState('active');
  };

  device.beginWork = notification => startTask(device, getApp(), WORK_TASK, {notification});

  /** What happens to a notice reaches the app wherever it is. */
  const tell = (event: object) => {
    if (device.state === 'active') {
      getApp().emit(NOTICE_EVENT, event);
    } else {
      getApp().callApp('AppRegistry', 'startHeadlessTask', 1, NOTICE_EVENT, event);
    }
  };

  return {
    /** With the finger or the number for which the phone asks. */
    unlock: () => {
      device.isLocked = false;
      onUnlocked?.();
      onUnlocked = undefined;
    },

    /** On the notice of a call; its other buttons leave the app where it is. */
    pressCallNotice: (notification: CallNotice, button?: string) => {
      const pressed = notification.android.actions.find(({title}) => textOf(title) === button);
      const {pressAction} = pressed ?? notification.android;
      tell({type: pressed ? BUTTON_PRESS : PRESS, detail: {notification, pressAction}});
      if (pressAction.launchActivity) {
        bringToFront();
      }
    },
    swipeAway: (notification: CallNotice) => {
      device.notices = device.notices.filter(({id}) => id !== notification.id);
      tell({type: DISMISSED, detail: {notification}});
    },

    /** On the phone's own call screen. */
    onCallScreen: (action: 'answer' | 'hangUp' | 'mute' | 'unmute') => {
      const call = [...device.calls.values()].at(-1);
      if (!call) {
        throw new Error('The call screen shows no call.');
      }
      if (action === 'answer') {
        call.answer();
        bringToFront();
      } else if (action === 'hangUp') {
        call.hangUp();
      } else {
        call.mute(action === 'mute');
      }
    },

    /** Nobody takes the call for as long as it rings. */
    letRingOut: () => {
      for (const call of device.calls.values()) {
        if (call.state === 'rings') {
          call.ringOut();
        }
      }
      for (const ring of device.overLock) {
        ring.close();
      }
      device.notices = [...device.notices.filter(({call}) => !call), ...device.planned];
      device.planned = [];
    },
  };
};
