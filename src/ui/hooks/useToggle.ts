import {useCallback, useState} from 'react';

/**
 * A flag of a screen, off at first, such as whether a sheet shows:
 * `[isOn, turnOn, turnOff, value]`. `turnOn` keeps the value given to it, such as the list entry
 * that the sheet was opened for. It is kept after `turnOff`, so that a closing sheet still has
 * something to show.
 */
export const useToggle = <Value = unknown>() => {
  const [isOn, setIsOn] = useState(false);
  const [value, setValue] = useState<Value>();
  const turnOn = useCallback((newValue?: Value) => {
    setValue(() => newValue);
    setIsOn(true);
  }, []);
  const turnOff = useCallback(() => setIsOn(false), []);
  return [isOn, turnOn, turnOff, value] as const;
};
