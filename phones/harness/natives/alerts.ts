import type {NativeLibrary} from '../host';

type AndroidOptions = {
  title: string;
  message: string;
  buttonPositive?: string;
  buttonNegative?: string;
  buttonNeutral?: string;
};
type AppleOptions = {title: string; message?: string; buttons: Record<string, string>[]};

const CLICKED = 'buttonClicked';
const DISMISSED = 'dismissed';
const keys = {buttonPositive: -1, buttonNegative: -2, buttonNeutral: -3};

/** Alerts as both phones show them, with what Android does to them. */
export const alerts: NativeLibrary = ({device, engine}) => ({
  DialogManagerAndroid: {
    getConstants: () => ({buttonClicked: CLICKED, dismissed: DISMISSED, ...keys}),
    showAlert: (
      options: AndroidOptions,
      _fail: unknown,
      answer: (action: string, key?: number) => void,
    ) => {
      // A new alert closes the one that is open.
      device.alerts[0]?.dismiss();
      if (device.state !== 'active') {
        // Android means to show it later, but forgets it.
        return;
      }
      const {title, message, buttonNegative, buttonNeutral, buttonPositive} = options;
      const buttons = [
        {text: buttonNeutral, key: keys.buttonNeutral},
        {text: buttonNegative, key: keys.buttonNegative},
        {text: buttonPositive, key: keys.buttonPositive},
      ].filter(({text}) => text);
      const close = (action: string, key?: number) => {
        device.alerts = [];
        engine.enter(() => answer(action, key));
      };
      device.alerts = [
        {
          title,
          message,
          buttons: buttons.map(({text}) => text ?? ''),
          press: index => close(CLICKED, buttons[index].key),
          dismiss: () => close(DISMISSED),
        },
      ];
    },
  },

  AlertManager: {
    alertWithArgs: (
      {title, message = '', buttons}: AppleOptions,
      answer: (button: number, text: string) => void,
    ) => {
      if (device.state !== 'active') {
        // There is no window to show it in.
        return;
      }
      const named = buttons.flatMap(button => Object.entries(button));
      const alert = {
        title,
        message,
        buttons: named.length ? named.map(([, text]) => text) : ['OK'],
        press: (index: number) => {
          device.alerts = device.alerts.filter(open => open !== alert);
          engine.enter(() => answer(Number(named[index]?.[0] ?? 0), ''));
        },
        dismiss: () => undefined,
      };
      // They lie above each other, the newest on top.
      device.alerts = [alert, ...device.alerts];
    },
  },
});
