import {createReducer} from '@reduxjs/toolkit';
import {combineActions} from '@/core/actions/combineActions';
import * as login from '@/core/actions/loginActions';
import {tenantLoginStarted} from './signInFlow/tenantLoginActions';

/** `isProcessing`: a tenant login or a change of the tenant runs, and its overlay takes all touches. */
export const loginReducer = createReducer({isProcessing: false}, builder => {
  builder
    .addMatcher(combineActions(tenantLoginStarted, login.switchTenant), state => {
      state.isProcessing = true;
    })
    .addMatcher(
      combineActions(
        login.tenantLoginSuccess,
        login.tenantLoginFailed,
        login.switchTenantFailed,
        login.logout,
      ),
      state => {
        state.isProcessing = false;
      },
    );
});
