import type {ReactNode} from 'react';
import {themeSelector} from '@/core/selectors/themeSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {ThemeProvider} from '@/ui/theme/ThemeProvider';

/** All controls follow the colour of the tenant. */
export const AppTheme = ({children}: {children: ReactNode}) => (
  <ThemeProvider theme={useAppSelector(themeSelector)}>{children}</ThemeProvider>
);
