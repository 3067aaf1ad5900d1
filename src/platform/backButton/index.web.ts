import {onDeviceEvent} from '../deviceChannel/index.web';
import type {BackListener, OnBackPress, SetDefaultBack} from './types';

const listeners = new Set<BackListener>();
let defaultBack: BackListener = () => false;

export const onBackPress: OnBackPress = listener => {
  // An entry of its own: the same function may be added twice and taken out once.
  const entry = () => listener();
  listeners.add(entry);
  return () => void listeners.delete(entry);
};

export const setDefaultBack: SetDefaultBack = goBack => {
  defaultBack = goBack;
};

// Whatever goes back in a browser does so as an Escape key that is let go. react-native-web's modals
// listen to that key on their own, and what they take doesn't come down to here.
addEventListener('keyup', event => {
  if (event.key === 'Escape') {
    const isWanted = [...listeners].reverse().some(listener => listener()) || defaultBack();
    if (!isWanted) {
      event.preventDefault(); // `press` hears of it
    }
  }
});

const openAlert = () => [...document.querySelectorAll('dialog')].filter(({open}) => open).at(-1);

// An alert closes while the user's key is still down: letting it go must not close what is below.
let isKeyTaken = false;
const keepFromScreens = (event: KeyboardEvent) => {
  if (event.key !== 'Escape' || !event.isTrusted) {
    return;
  }
  if (event.type === 'keydown') {
    isKeyTaken = openAlert() !== undefined || event.isComposing;
  } else if (isKeyTaken) {
    event.stopImmediatePropagation();
  }
};
addEventListener('keydown', keepFromScreens, {capture: true});
addEventListener('keyup', keepFromScreens, {capture: true});

/** Answers whether anything took the press. */
const press = () => {
  const alert = openAlert();
  if (alert) {
    if (alert.dispatchEvent(new Event('cancel', {cancelable: true}))) {
      alert.close();
    }
    return true;
  }
  return document.body.dispatchEvent(
    new KeyboardEvent('keyup', {key: 'Escape', bubbles: true, cancelable: true}),
  );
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
