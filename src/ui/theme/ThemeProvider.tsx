import type {ReactNode} from 'react';
import type {Theme} from './theme';
import {ThemeContext} from './useTheme';

/** Gives all controls below it their colours. */
export const ThemeProvider = ({theme, children}: {theme: Theme; children: ReactNode}) => (
  <ThemeContext value={theme}>{children}</ThemeContext>
);
