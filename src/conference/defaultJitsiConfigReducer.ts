import {createReducer} from '@reduxjs/toolkit';

export type DefaultJitsiConfig = Record<string, unknown> | null;

const initialState: DefaultJitsiConfig = null;

export const defaultJitsiConfigReducer = createReducer(initialState, () => {});
