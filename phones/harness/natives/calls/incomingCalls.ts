import type {App} from '../../app';
import type {CallNotice, Device} from '../../device';

const NOTICE_EVENT = 'app.notifee.notification-event';
const PRESS = 1;
const BUTTON_PRESS = 2;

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

  device.openOverLock = ({android, data}: CallNotice) => {
    const app = getApp();
    const end = app.draw(android.fullScreenAction.mainComponent, data);
    const close = () => {
      device.tellOverLock = null;
      end();
    };
    device.tellOverLock = address => {
      if (address === 'ring:close') {
        close();
        setState('background');
      } else {
        onUnlocked = () => {
          app.emit('callScreenUnlocked');
          close();
          bringToFront();
        };
      }
    };
    setState('active');
  };

  return {
    /** With the finger or the number for which the phone asks. */
    unlock: () => {
      device.isLocked = false;
      onUnlocked?.();
      onUnlocked = undefined;
    },

    /** On the notice of a call; its other buttons leave the app where it is. */
    pressCallNotice: (call: CallNotice, button?: string) => {
      const pressed = call.android.actions.find(({title}) => textOf(title) === button);
      const {pressAction} = pressed ?? call.android;
      const event = {
        type: pressed ? BUTTON_PRESS : PRESS,
        detail: {notification: call, pressAction},
      };
      if (device.state === 'active') {
        getApp().emit(NOTICE_EVENT, event);
      } else {
        getApp().callApp('AppRegistry', 'startHeadlessTask', 1, NOTICE_EVENT, event);
      }
      if (pressAction.launchActivity) {
        bringToFront();
      }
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
        if (call.isRinging) {
          call.ringOut();
        }
      }
      device.tellOverLock?.('ring:close');
      device.notices = [...device.notices.filter(({call}) => !call), ...device.planned];
      device.planned = [];
    },
  };
};
