import {useEffect, useState} from 'react';

/** `[value, delayed, setValue]`: `delayed` follows once the value has rested for the delay, in milliseconds. */
export const useStateWithDelay = <Value>(initial: Value, delay = 300) => {
  const [value, setValue] = useState(initial);
  const [delayed, setDelayed] = useState(initial);
  useEffect(() => {
    const timer = setTimeout(() => setDelayed(() => value), delay);
    return () => clearTimeout(timer);
  }, [value, delay]);
  return [value, delayed, setValue] as const;
};
