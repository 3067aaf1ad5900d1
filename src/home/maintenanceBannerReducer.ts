import {createReducer} from '@reduxjs/toolkit';

export type MaintenanceBannerState = {message?: string};

const initialState: MaintenanceBannerState = {};

export const maintenanceBannerReducer = createReducer(initialState, () => {});
