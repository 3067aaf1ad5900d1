import {useEffect} from 'react';

/**
 * For the inside of a window. What was pressed to open it has the keyboard again afterwards, but the list
 * that it stands in stays where it has gone meanwhile: a browser would scroll back to it.
 */
export const ReturnedFocus = () => {
  useEffect(() => {
    const opener = document.activeElement;
    if (!(opener instanceof HTMLElement)) {
      return undefined;
    }
    // react-native-web's modal calls this when it closes, just before it takes its content away.
    opener.focus = () => HTMLElement.prototype.focus.call(opener, {preventScroll: true});
    return () => {
      opener.focus = HTMLElement.prototype.focus;
    };
  }, []);
  return null;
};
