import assert from 'node:assert/strict';
import {randomUUID} from 'node:crypto';
import {copyFileSync, rmSync, statSync} from 'node:fs';
import {basename, join} from 'node:path';
import {setTimeout as pause} from 'node:timers/promises';
import {until} from '../../journeys/harness/until';
import {type App, startApp} from './app';
import {createDevice, type Notice, type System} from './device';
import {createIncomingCalls} from './natives/calls/incomingCalls';
import {networkEvent, networkState} from './natives/network';
import {notificationOf, responseTo, startTask, startWakeTask, taskOf} from './natives/pushes';
import {elementsOf, isNamed, type Name} from './screen';
import {createSystemBrowser} from './systemBrowser';
import type {View} from './views';

const pressable =
  /^(button|combobox|link|tab|menuitem|checkbox|radio|switch|togglebutton|imagebutton)$/;

const LONG_PRESS = 600;
const FINGER_PAUSE = 30;
/** Some screens never stand still. */
const MOST_WAITS = 20;

/** One person's phone: what happens to it, and what its user does and sees. */
export const openPhone = (system: System, serviceAddress: string) => {
  const device = createDevice(system, serviceAddress);
  const browser = createSystemBrowser(serviceAddress);
  device.browse = browser.open;
  const log: string[] = [];
  const uncaught: unknown[] = [];
  let app: App | undefined;

  /** Runs the app's script. It draws its screens when they are to be seen. */
  const run = (state: 'active' | 'background') => {
    // The script begins before the phone has brought the app to the front.
    device.state = state === 'active' && system === 'ios' ? 'inactive' : 'background';
    const started = startApp(device, line => log.push(line));
    app = started;
    if (state === 'active') {
      started.open();
      setState('active');
    }
    return started;
  };
  const setState = (state: 'active' | 'inactive' | 'background') => {
    if (system === 'ios' && state === 'background' && device.state === 'active') {
      setState('inactive');
    }
    if (app && state === 'background' && system === 'android') {
      // As `MainActivity` does: see scripts/phoneBuild/androidScreen.js.
      startTask(device, app, 'call');
    }
    device.state = state;
    app?.emit('appStateDidChange', {app_state: state});
  };
  device.changeState = setState;
  const bringToFront = () => {
    if (app) {
      app.open();
      setState('active');
    } else {
      run('active');
    }
  };
  const getApp = () => app ?? run('background');
  const incomingCalls = createIncomingCalls({device, getApp, bringToFront, setState});

  const setNetwork = (isConnected: boolean) => {
    device.isConnected = isConnected;
    app?.emit(networkEvent, networkState(device));
  };

  const shown = () => elementsOf(app?.views.top() ?? []);
  const controls = () =>
    elementsOf(app?.views.inReach() ?? []).filter(
      ({role, isDisabled}) => pressable.test(role) && !isDisabled,
    );
  const texts = () => [
    ...shown().map(({name}) => name),
    ...device.alerts.flatMap(({title, message, buttons}) => [title, message, ...buttons]),
  ];

  const found = async <Found>(find: () => Found | undefined, name: Name): Promise<Found> => {
    try {
      return (await until(async () => find(), Boolean)) as Found;
    } catch {
      throw new Error(`Nothing named "${name}" shows. What shows: ${texts().join(' | ')}`);
    }
  };

  /** Waits until the screen has answered the last touch. */
  const settle = async () => {
    for (let waits = 0; waits === 0 || (app?.isDrawing() && waits < MOST_WAITS); waits++) {
      await pause(FINGER_PAUSE);
    }
  };

  const phone = {
    system,
    device,
    log,
    /** What nobody caught in the app, since the phone was opened. */
    errors: () => [...uncaught, ...(app?.uncaught ?? [])],

    /** The button, link, tab, menu entry, check box or switch of this name, if it shows. */
    control: (name: Name) => controls().findLast(element => isNamed(name)(element.name)),
    press: async (name: Name) => {
      await settle();
      const isWanted = isNamed(name);
      const inAlert = () => device.alerts[0]?.buttons.findIndex(isWanted) ?? -1;
      await found(() => inAlert() >= 0 || phone.control(name), name);
      const [alert] = device.alerts;
      if (alert) {
        const index = inAlert();
        if (index < 0) {
          throw new Error(`The alert "${alert.title || alert.message}" lies above "${name}".`);
        }
        alert.press(index);
        return;
      }
      const view = phone.control(name)?.view;
      if (view) {
        app?.views.touch(view, 'topTouchStart');
        app?.views.touch(view, 'topTouchEnd');
        await settle();
      }
    },
    holdDown: async (name: Name) => {
      const {view} = await found(() => phone.control(name), name);
      app?.views.touch(view, 'topTouchStart');
      await pause(LONG_PRESS);
      app?.views.touch(view, 'topTouchEnd');
    },
    /** A finger comes down at the first place and is lifted at the last. */
    drag: (...places: [x: number, y: number][]) => app?.finger.drag(places),
    fill: async (name: Name, text: string) => {
      const {view} = await found(
        () =>
          shown().findLast(element => element.role === 'textbox' && isNamed(name)(element.name)),
        name,
      );
      app?.views.type(view, text);
    },
    /** Waits for a text, or for something that a screen reader calls so. */
    sees: async (text: Name) => {
      await found(() => texts().find(isNamed(text)), text);
    },
    seesNo: (text: Name) =>
      until(
        async () => texts().filter(isNamed(text)),
        found => found.length === 0,
      ),
    /** Where the picture in a control comes from. */
    pictureIn: (name: Name) => {
      const drawn = (view: View): string | undefined =>
        (view.props.source as {uri: string}[] | undefined)?.[0]?.uri ??
        view.children.map(drawn).find(Boolean);
      const view = phone.control(name)?.view;
      return view && drawn(view);
    },
    /** What the app wants of a view that the phone draws by itself, like a document or a map. */
    nativeView: async (name: string, isWanted?: (props: View['props']) => boolean) => {
      const {props} = await found(() => app?.views.find(name, isWanted), name);
      return props;
    },
    /** Everything that shows, for your own eyes. */
    describe: () => texts().join('\n'),

    /** Android's own button, or the arrow that an iPhone's user finds on the screen. */
    goBack: async () =>
      system === 'android' ? app?.emit('hardwareBackPress', {}) : phone.press('Back'),

    goOffline: () => setNetwork(false),
    goOnline: () => setNetwork(true),
    /** Out of the reach of its Wi-Fi, an iPhone goes on over mobile data at once. */
    leaveWifi: () => {
      device.network = 'cellular';
      setNetwork(true);
    },

    /** Another app is in front now; this one goes on behind it. */
    leaveApp: () => setState('background'),
    /** The phone needs the memory: it ends the app, which its user believes to be still there. */
    endApp: async () => {
      if (app) {
        setState('background');
        // Phones let an app that was in front finish what it has begun.
        await pause(200);
        app.stop();
        uncaught.push(...app.uncaught);
      }
      app = undefined;
      device.state = 'closed';
      device.alerts = [];
      device.calls.clear();
      device.tasks.clear();
      device.overLock = [];
      if (system === 'ios') {
        device.startLink = null;
        device.lastPress = null;
      }
    },
    /** The user swipes it away. During a call Android ends its screens alone. */
    closeApp: async () => {
      if (system === 'android' && device.calls.size > 0) {
        setState('background');
        app?.close();
      } else {
        await phone.endApp();
      }
    },
    /** Back to the app, by its icon or by the list of recent apps. */
    openApp: bringToFront,
    restart: async () => {
      await phone.endApp();
      phone.openApp();
    },

    /** A call comes in: the phone pauses what sounds. */
    ring: async () => {
      await until(
        async () => device.sounding.size,
        count => count > 0,
      );
      for (const player of [...device.sounding]) {
        player.pause();
      }
    },

    openLink: (url: string) => {
      device.leftPage = null;
      if (app?.isOpen()) {
        app.emit('url', {url});
      } else {
        device.startLink = url;
      }
      bringToFront();
    },

    /** A push comes. In front the app gets it, else it lies in the phone's list. */
    receivePush: (push: Pick<Notice, 'title' | 'body' | 'data'>) => {
      const notice = {...push, id: randomUUID(), isPush: true};
      if (device.state === 'active' && (notice.title || system === 'android')) {
        const notification = notificationOf(device, notice, 'received');
        app?.emitFrom('ExpoNotificationsEmitter', 'onDidReceiveNotification', notification);
      }
      if (device.state !== 'active' && system === 'android') {
        startWakeTask(device, getApp(), notice);
      }
      if (!notice.title) {
        // It has something to tell the app alone, which the phone starts for it, unseen.
        getApp().emitFrom('ExpoTaskManager', 'TaskManager.executeTask', taskOf(notice));
      } else if (device.state !== 'active') {
        device.notices.push(notice);
      }
    },
    /** `button`: one of those that the notice of a call has. */
    pressNotice: (title: string, button?: string) => {
      const notice = device.notices.find(one => one.title === title);
      if (!notice) {
        throw new Error(`No notice is called "${title}".`);
      }
      if (notice.call) {
        incomingCalls.pressCallNotice(notice.call, button);
        return;
      }
      device.notices.splice(device.notices.indexOf(notice), 1);
      device.lastPress = notice;
      if (!app) {
        run('active');
        return;
      }
      const response = responseTo(device, notice);
      app.emitFrom('ExpoNotificationsEmitter', 'onDidReceiveNotificationResponse', response);
      bringToFront();
    },
    /** The notice of a call, which Android lets go so. */
    swipeAway: (title: string) => {
      const call = device.notices.find(one => one.title === title)?.call;
      assert.ok(call, `No call is called "${title}".`);
      incomingCalls.swipeAway(call);
    },
    onCallScreen: incomingCalls.onCallScreen,
    letRingOut: incomingCalls.letRingOut,
    unlock: incomingCalls.unlock,

    /** The next picture that the camera takes, or that the user picks from the gallery. */
    hasPicture: (file: string, mime = 'image/jpeg') => {
      const name = basename(file);
      const path = `gallery/${name}`;
      copyFileSync(file, join(device.folder, path));
      device.pictures.push({path: device.addressOf(path), mime, name, size: statSync(file).size});
    },

    /** Holds a code in front of the open camera. Android also tells what it takes for its gist. */
    showCode: async (text: string) => {
      const camera = await found(() => app?.views.find('ViewManagerAdapter_ExpoCamera'), 'camera');
      const gist = {data: text.replace(/^.*[:/]/, ''), raw: text};
      app?.views.send(camera, 'topBarcodeScanned', system === 'android' ? gist : {data: text});
    },

    /** From the landing screen into a tenant. */
    signIn: async (person: string, tenant: string) => {
      browser.person = person;
      await phone.press("Let's go");
      await phone.press(new RegExp(`^${tenant}`));
      await phone.sees('Account menu');
    },

    close: async () => {
      await phone.endApp();
      rmSync(device.folder, {recursive: true, force: true});
    },
  };
  run('active');
  return phone;
};

export type Phone = ReturnType<typeof openPhone>;
