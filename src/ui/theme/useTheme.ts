import {createContext, useContext} from 'react';
import {type Theme, themeGenerator} from './theme';

export const ThemeContext = createContext(themeGenerator());

/** The colours and type sizes of the moment; outside a `ThemeProvider` the default ones. */
export const useTheme = (): Theme => useContext(ThemeContext);
