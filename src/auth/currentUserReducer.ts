/*
 * Keeps the current user in the store, null until one is loaded. A loaded response goes through
 * toRecord first, while an update replaces the whole record as it is, so its payload must be
 * complete.
 */
import {createReducer} from '@reduxjs/toolkit';
import {resetAppData} from '@/core/actions/appActions';
import {getUserSuccess, updateUser} from '@/core/actions/loginActions';
import {toRecord} from '@/core/api/outsideValues';
import type {CurrentUser} from '@/core/records/currentUser';

export const currentUserReducer = createReducer(null as CurrentUser | null, builder => {
  builder
    .addCase(getUserSuccess, (_, {payload}) => toRecord(payload.response.data))
    .addCase(updateUser, (_, {payload}) => payload)
    .addCase(resetAppData, () => null);
});
