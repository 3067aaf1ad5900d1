import {createReducer} from '@reduxjs/toolkit';
import {resetAppData} from '@/core/actions/appActions';
import type {BackupActions} from '@/core/actions/backupActions';
import {resetCurrentContent} from '@/core/actions/sessionActions';
import {compare} from '@/core/helpers/collections';
import type {BackupMap} from '@/core/records/answer';

/** Each start reads them all, and without a network only the last session opens. */
const MOST_COPIES = 30;

/** The phone's copies of one kind of form data, one a session. */
export const createBackupMapReducer = <Item>(setData: BackupActions<Item>['setData']) =>
  createReducer({} as BackupMap<Item>, builder => {
    builder
      .addCase(setData, (copies, {payload: {contentId, dataState}}) => {
        (copies as BackupMap<Item>)[contentId] = dataState;
      })
      .addCase(resetCurrentContent, copies => {
        const oldestFirst = Object.keys(copies).sort(compare(id => copies[id].lastUpdate ?? ''));
        for (const id of oldestFirst.slice(0, -MOST_COPIES)) {
          delete copies[id];
        }
      })
      .addCase(resetAppData, () => ({}));
  });
