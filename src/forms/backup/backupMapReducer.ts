import {createReducer} from '@reduxjs/toolkit';
import {resetAppData} from '@/core/actions/appActions';
import type {BackupActions} from '@/core/actions/backupActions';
import type {BackupMap} from '@/core/records/answer';

/** The phone's copies of one kind of form data, one a session. */
export const createBackupMapReducer = <Item>(setData: BackupActions<Item>['setData']) =>
  createReducer({} as BackupMap<Item>, builder => {
    builder
      .addCase(setData, (copies, {payload: {contentId, dataState}}) => {
        (copies as BackupMap<Item>)[contentId] = dataState;
      })
      .addCase(resetAppData, () => ({}));
  });
