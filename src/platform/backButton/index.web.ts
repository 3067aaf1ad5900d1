import {onDeviceEvent} from '../deviceChannel/index.web';
import type {BackListener, OnBackPress, SetDefaultBack} from './types';

const listeners: BackListener[] = [];
let defaultBack: BackListener = () => false;

export const onBackPress: OnBackPress = listener => {
  // An entry of its own: the same function may be added twice and taken out once.
  const entry = () => listener();
  listeners.push(entry);
  return () => {
    const index = listeners.indexOf(entry);
    if (index >= 0) {
      listeners.splice(index, 1);
    }
  };
};

export const setDefaultBack: SetDefaultBack = goBack => {
  defaultBack = goBack;
};

const openAlert = () => [...document.querySelectorAll('dialog')].filter(({open}) => open).at(-1);

// Escape is a browser's name for "back". react-native-web's modals take it, as it is let go, before
// it comes down to this page's listeners; an alert has closed by then and must have kept it.
let isForScreens = false;
let isHandled = false;
addEventListener(
  'keydown',
  event => {
    if (event.key === 'Escape') {
      isForScreens = !openAlert() && !event.isComposing;
    }
  },
  {capture: true},
);
addEventListener(
  'keyup',
  event => {
    if (event.key === 'Escape' && !isForScreens) {
      event.stopImmediatePropagation();
    }
  },
  {capture: true},
);
addEventListener('keyup', event => {
  if (event.key === 'Escape') {
    isHandled = [...listeners].reverse().some(listener => listener()) || defaultBack();
  }
});

/** Answers whether anything took the press. */
const press = () => {
  const alert = openAlert();
  if (alert) {
    if (alert.dispatchEvent(new Event('cancel', {cancelable: true}))) {
      alert.close();
    }
    return true;
  }
  isForScreens = true;
  isHandled = true;
  document.body.dispatchEvent(new KeyboardEvent('keyup', {key: 'Escape', bubbles: true}));
  return isHandled;
};

// The browser's own back button leaves the page, unless there is an entry of this page to go back
// to. Browsers count only entries made after the user has touched the page.
const addWayBack = () => {
  if (!history.state?.isWayBack) {
    history.pushState({isWayBack: true}, '');
  }
};
addEventListener('pointerdown', addWayBack, {capture: true});
addEventListener('popstate', ({state}) => {
  if (state?.isWayBack) {
    return; // the browser's forward button
  }
  if (press()) {
    addWayBack();
  } else {
    history.back();
  }
});

onDeviceEvent('back', () => void press());
