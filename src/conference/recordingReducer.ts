import {createReducer} from '@reduxjs/toolkit';

export type RecordingState = {
  /** This phone records. */
  isStarted: boolean;
  /** What the recording service tells of the call. */
  remoteRec: {recStatus: {SelectedUser?: number; State?: string} | null};
};

const initialState: RecordingState = {isStarted: false, remoteRec: {recStatus: null}};

export const currentContentRecordingReducer = createReducer(initialState, () => {});
