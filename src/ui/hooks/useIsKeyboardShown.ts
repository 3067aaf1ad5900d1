import {useEffect, useState} from 'react';
import {Keyboard, Platform} from 'react-native';

/** Android tells of its keyboard only when it stands. */
const moment = Platform.OS === 'android' ? 'Did' : 'Will';

/** Whether the phone's keyboard covers the lower part of the window. */
export const useIsKeyboardShown = () => {
  const [isShown, setIsShown] = useState(false);
  useEffect(() => {
    const listeners = [
      Keyboard.addListener(`keyboard${moment}Show`, () => setIsShown(true)),
      Keyboard.addListener(`keyboard${moment}Hide`, () => setIsShown(false)),
    ];
    return () => {
      for (const listener of listeners) {
        listener.remove();
      }
    };
  }, []);
  return isShown;
};
