import {createReducer} from '@reduxjs/toolkit';
import {getSessionApprovalSettingsSuccess} from './sessionsActions';
import type {SessionsSettings} from './sessionsSettings';

/** Kept through a sign-out or a change of tenant, until the next answer replaces it. */
export const sessionsSettingsReducer = createReducer<SessionsSettings>({}, builder => {
  builder.addCase(getSessionApprovalSettingsSuccess, (_, {payload}) => payload.response.data);
});
