import {createContext, useContext, useEffect} from 'react';

/** Tells the month what the user has changed, also on another screen. */
export const OwnChangesContext = createContext<{current?: () => void}>({});

export const useOwnChangesListener = (listener: () => void) => {
  const place = useContext(OwnChangesContext);
  useEffect(() => {
    place.current = listener;
  }, [place, listener]);
};

export const useTellOwnChange = () => {
  const place = useContext(OwnChangesContext);
  return () => place.current?.();
};
