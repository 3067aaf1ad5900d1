import {createReducer} from '@reduxjs/toolkit';
import {resetAppData, setDefaultAppTheme} from '@/core/actions/appActions';
import {combineActions} from '@/core/actions/combineActions';
import {getTenantSettingsSuccess, logoutSuccess} from '@/core/actions/loginActions';
import {getGlobalConfig} from '@/core/config/globalConfig';
import {primaryColorMapper} from './tenantColor';
import {themeGenerator} from './theme';

/** The app wears the colour of the tenant, and the edition's own while there is none. */
export const themeReducer = createReducer(themeGenerator, builder => {
  builder
    .addCase(getTenantSettingsSuccess, (_, {payload}) =>
      themeGenerator(primaryColorMapper(payload.response.data)),
    )
    // A tenant whose settings can't be loaded again keeps them, and so its colour.
    .addMatcher(combineActions(setDefaultAppTheme, logoutSuccess, resetAppData), () =>
      themeGenerator(getGlobalConfig()?.defaultThemeColor),
    );
});
