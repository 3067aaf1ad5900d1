import {createReducer} from '@reduxjs/toolkit';

export type TrainingMaterialsState = {unreadCount: number};

const initialState: TrainingMaterialsState = {unreadCount: 0};

export const trainingMaterialsReducer = createReducer(initialState, () => {});
