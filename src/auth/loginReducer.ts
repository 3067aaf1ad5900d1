import {createReducer} from '@reduxjs/toolkit';
import {combineActions} from '@/core/actions/combineActions';
import {
  tenantLoginFailed,
  tenantLoginRequest,
  tenantLoginSuccess,
} from '@/core/actions/loginActions';

export const loginReducer = createReducer({isProcessing: false}, builder => {
  builder
    .addCase(tenantLoginRequest, state => {
      state.isProcessing = true;
    })
    .addMatcher(combineActions(tenantLoginSuccess, tenantLoginFailed), state => {
      state.isProcessing = false;
    });
});
