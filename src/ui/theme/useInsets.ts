import {createContext, useContext} from 'react';
import {SafeAreaInsetsContext} from 'react-native-safe-area-context';

const none = {top: 0, right: 0, bottom: 0, left: 0};

/** The strips at the window's edges that notches and system bars cover. */
export const useWindowInsets = () => useContext(SafeAreaInsetsContext) ?? none;

/** Whether what is drawn here stands between the strips at the window's sides. */
export const BetweenSidesContext = createContext(false);

/** What of the strips lies over the screen: most screens stand between those at the sides. */
export const useInsets = () => {
  const insets = useWindowInsets();
  return useContext(BetweenSidesContext) ? {...insets, left: 0, right: 0} : insets;
};
