import type {ActionReducerMapBuilder} from '@reduxjs/toolkit';
import {resetAppData} from '@/core/actions/appActions';
import * as folders from '@/core/actions/folderActions';
import {logoutSuccess} from '@/core/actions/loginActions';
import {getContentMediaFoldersSuccess} from '@/core/actions/pageActions';
import {folderListMapper, folderMapper} from '@/core/records/mediaFolder';
import type {WorkspaceState} from './sessionReducer';

/** The media folders of the open session, in the order in which they came. */
export const addFolderCases = (builder: ActionReducerMapBuilder<WorkspaceState>) =>
  builder
    .addCase(getContentMediaFoldersSuccess, (state, {payload}) => {
      state.contentFolders = folderListMapper(payload.response.data);
    })
    // The list may know it already.
    .addCase(folders.addSessionFolder, (state, {payload}) => {
      const others = state.contentFolders.filter(({id}) => id !== payload.Id);
      state.contentFolders = [...others, folderMapper(payload)];
    })
    .addCase(folders.updateSessionFolder, (state, {payload}) => {
      const others = state.contentFolders.filter(({id}) => id !== payload.Id);
      // One that the user may not see is not in the list, and stays out of it.
      if (others.length < state.contentFolders.length) {
        state.contentFolders = [...others, folderMapper(payload)];
      }
    })
    .addCase(folders.deleteSessionFolder, (state, {payload}) => {
      state.contentFolders = state.contentFolders.filter(({id}) => id !== payload);
    })
    .addCase(logoutSuccess, state => {
      state.contentFolders = [];
    })
    .addCase(resetAppData, state => {
      state.contentFolders = [];
    });
