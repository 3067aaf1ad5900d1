import {createReducer} from '@reduxjs/toolkit';
import {combineActions} from '@/core/actions/combineActions';
import {logout, tenantLoginFailed, tenantLoginSuccess} from '@/core/actions/loginActions';
import {tenantLoginStarted} from './signInFlow/tenantLoginActions';

/** `isProcessing`: a tenant login runs, and its overlay takes all touches. */
export const loginReducer = createReducer({isProcessing: false}, builder => {
  builder
    .addCase(tenantLoginStarted, state => {
      state.isProcessing = true;
    })
    .addMatcher(combineActions(tenantLoginSuccess, tenantLoginFailed, logout), state => {
      state.isProcessing = false;
    });
});
