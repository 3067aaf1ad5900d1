import {createContext, useContext, useEffect} from 'react';

/** Who shows events hears here of what the user has changed, be it on another screen. */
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
