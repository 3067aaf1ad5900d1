import {useLayoutEffect, useRef} from 'react';

/** Hands the value of the latest drawing to work that outlives the drawing that started it. */
export const useLatest = <Value>(value: Value) => {
  const latest = useRef(value);
  useLayoutEffect(() => {
    latest.current = value;
  });
  return latest;
};
