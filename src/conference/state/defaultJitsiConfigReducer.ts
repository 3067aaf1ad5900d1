/*
 * Keeps the default configuration of the video bridge, replaced whole by each new one and null
 * before the first and after a reset.
 */
import {createReducer} from '@reduxjs/toolkit';
import {resetAppData, setDefaultJitsiConfig} from '@/core/actions/appActions';
import type {DefaultJitsiConfig} from '@/core/records/call';

export const defaultJitsiConfigReducer = createReducer(
  null as DefaultJitsiConfig | null,
  builder => {
    builder
      .addCase(setDefaultJitsiConfig, (_, {payload}) => payload.config)
      .addCase(resetAppData, () => null);
  },
);
