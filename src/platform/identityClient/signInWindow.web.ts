import {cancelled} from './protocol.web';

const OPEN_CHECK = 300;

/** Opens the small window, or gives null where the browser doesn't allow it: it wants a press. */
export const openSignInWindow = (): Window | null => {
  // Browsers that can't tell whether there was a press find out by opening it.
  if (navigator.userActivation?.isActive === false) {
    return null;
  }
  const width = Math.min(440, screen.availWidth);
  const height = Math.min(760, screen.availHeight);
  const left = window.screenX + (window.outerWidth - width) / 2;
  const top = window.screenY + (window.outerHeight - height) / 2;
  return window.open('', '_blank', `popup,width=${width},height=${height},left=${left},top=${top}`);
};

/** Gives the address at which the window came back, as its page there tells. */
export const waitForReturn = (signInWindow: Window) =>
  new Promise<string>((resolve, reject) => {
    const stop = () => {
      clearInterval(timer);
      removeEventListener('message', listen);
      removeEventListener('pointerdown', showWindow, true);
    };
    const listen = ({source, origin, data}: MessageEvent) => {
      if (source === signInWindow && origin === window.location.origin) {
        stop();
        signInWindow.close();
        resolve(String(data));
      }
    };
    // It may have got behind the page, which waits for it and takes no press.
    const showWindow = () => signInWindow.focus();
    const timer = setInterval(() => {
      if (signInWindow.closed) {
        stop();
        reject(cancelled());
      }
    }, OPEN_CHECK);
    addEventListener('message', listen);
    addEventListener('pointerdown', showWindow, true);
  });
