import {createReducer} from '@reduxjs/toolkit';
import {resetAppData, setDefaultJitsiConfig} from '@/core/actions/appActions';

export type DefaultJitsiConfig = Record<string, unknown> | null;

export const defaultJitsiConfigReducer = createReducer(null as DefaultJitsiConfig, builder => {
  builder
    .addCase(setDefaultJitsiConfig, (_, {payload}) => payload.config)
    .addCase(resetAppData, () => null);
});
