import {createReducer} from '@reduxjs/toolkit';
import {initApp, resetAppData} from '@/core/actions/appActions';
import {combineActions} from '@/core/actions/combineActions';
import {
  type AppPrerequisitesPage,
  acceptPrivacyPolicyFailed,
  acceptPrivacyPolicyRequest,
  acceptPrivacyPolicySuccess,
  addToAppPrerequisitesQueue,
  removeFromAppPrerequisitesQueue,
} from './appPrerequisitesActions';

export type AppPrerequisitesState = {
  /** The first page is the one that shows. */
  appPrerequisitesQueue: AppPrerequisitesPage[];
  /** The user has agreed, the service hasn't answered yet. */
  isAcceptingPrivacyPolicy: boolean;
};

const initialState: AppPrerequisitesState = {
  appPrerequisitesQueue: [],
  isAcceptingPrivacyPolicy: false,
};

export const appPrerequisitesReducer = createReducer(initialState, builder => {
  builder
    .addCase(addToAppPrerequisitesQueue, (state, {payload}) => {
      state.appPrerequisitesQueue.push(payload);
    })
    .addCase(removeFromAppPrerequisitesQueue, (state, {payload}) => {
      state.appPrerequisitesQueue = state.appPrerequisitesQueue.filter(page => page !== payload);
    })
    .addCase(acceptPrivacyPolicyRequest, state => {
      state.isAcceptingPrivacyPolicy = true;
    })
    .addMatcher(combineActions(acceptPrivacyPolicySuccess, acceptPrivacyPolicyFailed), state => {
      state.isAcceptingPrivacyPolicy = false;
    })
    .addMatcher(combineActions(initApp, resetAppData), () => initialState);
});
