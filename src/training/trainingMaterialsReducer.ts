import {createReducer} from '@reduxjs/toolkit';
import {resetCurrentContent} from '@/core/actions/sessionActions';
import {getTrainingMaterialsUnreadCountSuccess} from './trainingMaterialsActions';

export type TrainingMaterialsState = {
  /** In the open session. */
  unreadCount: number;
};

const initialState: TrainingMaterialsState = {unreadCount: 0};

export const trainingMaterialsReducer = createReducer(initialState, builder => {
  builder
    .addCase(getTrainingMaterialsUnreadCountSuccess, (state, {payload}) => {
      state.unreadCount = payload.response.data;
    })
    .addCase(resetCurrentContent, () => initialState);
});
