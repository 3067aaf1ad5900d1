import {createAction, createReducer} from '@reduxjs/toolkit';
import {resetAppData} from '@/core/actions/appActions';
import type {RootState} from '@/core/store/rootReducer';

/** `maintenanceMessage`: what the operators have to say; empty while they say nothing. */
export type MaintenanceBannerState = {maintenanceMessage: string};

const initialState: MaintenanceBannerState = {maintenanceMessage: ''};

export const saveMaintenanceMessage = createAction<{message: string}>('SAVE_MAINTENANCE_MESSAGE');

export const maintenanceBannerReducer = createReducer(initialState, builder => {
  builder
    .addCase(saveMaintenanceMessage, (state, {payload}) => {
      state.maintenanceMessage = payload.message;
    })
    .addCase(resetAppData, () => initialState);
});

export const maintenanceMessageSelector = (state: RootState) =>
  state.maintenanceBanner.maintenanceMessage;
