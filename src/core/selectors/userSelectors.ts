/*
 * Reads the signed-in user, single fields of that user and the tenant permissions from the store.
 */
import {createSelector} from '@reduxjs/toolkit';
import {arrayToSet} from '@/core/helpers/collections';
import type {RootState} from '@/core/store/rootReducer';

/** Null while nobody is signed in; the selectors below then answer undefined. */
export const userSelector = (state: RootState) => state.currentUser;
export const currentUserIdSelector = (state: RootState) => state.currentUser?.Id;
export const currentIdentityUserIdSelector = (state: RootState) => state.currentUser?.IdentityGuid;
export const systemOfMeasureSelector = (state: RootState) => state.currentUser?.SystemOfMeasure;
export const tenantIdSelector = (state: RootState) => state.currentUser?.TenantId;

/**
 * The Set is built again only when the stored list is replaced. Built on every call, it would be a
 * new object each time and rerender its subscribers.
 */
export const userTenantPermissionsLevelSelector = createSelector(
  (state: RootState) => state.userTenantPermissionsLevel,
  arrayToSet,
);
