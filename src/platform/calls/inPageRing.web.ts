import {AppRegistry} from 'react-native';
import type {IncomingCall} from './types';

/** Lies over everything else in the page, alerts included. */
const STYLE = `box-sizing: border-box; display: flex; width: 100%; max-width: none; height: 100%;
  max-height: none; margin: 0; padding: 0; border: 0; background: #000;`;

/** Rings in the page with the screen that an Android phone shows over its lock. Gives the way to end it. */
export const ringInPage = ({screen, data}: IncomingCall, onDecline: () => void) => {
  const dialog = document.createElement('dialog');
  dialog.style.cssText = STYLE;
  dialog.setAttribute('aria-label', 'Incoming call');
  dialog.oncancel = event => {
    event.preventDefault();
    onDecline();
  };
  document.body.append(dialog);
  dialog.showModal();
  // React Native's types are those of phones: there `rootTag` is a number, and nothing is returned.
  const rootTag = dialog as never;
  const root = AppRegistry.runApplication(screen, {rootTag, initialProps: data}) as unknown;
  const sound = new Audio(require('./call.wav'));
  sound.loop = true;
  // A browser stays silent until the user has touched the page.
  sound.play().catch(() => undefined);
  return () => {
    sound.pause();
    dialog.close();
    dialog.remove();
    (root as {unmount(): void}).unmount();
  };
};
