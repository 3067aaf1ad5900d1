import {createReducer} from '@reduxjs/toolkit';

export type TranslatorState = Record<string, unknown>;

const initialState: TranslatorState = {};

export const translatorReducer = createReducer(initialState, () => {});
