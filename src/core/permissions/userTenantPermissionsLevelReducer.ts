import {createReducer} from '@reduxjs/toolkit';
import {resetAppData} from '@/core/actions/appActions';
import {getUserTenantPermissionsLevelSuccess} from '@/core/actions/loginActions';
import {toRecord} from '@/core/api/outsideValues';

/** The codes as the service sends them. Checks read the set that a selector makes of this list. */
export const userTenantPermissionsLevelReducer = createReducer([] as number[], builder => {
  builder
    .addCase(getUserTenantPermissionsLevelSuccess, (_, {payload}) =>
      toRecord(payload.response.data.Permissions),
    )
    .addCase(resetAppData, () => []);
});
