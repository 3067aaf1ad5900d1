import {createReducer} from '@reduxjs/toolkit';
import {deleteSessionFolder, updateSessionFolder} from '@/core/actions/folderActions';
import * as forms from '@/core/actions/formActions';
import {removeContentPageFromState} from '@/core/actions/pageActions';
import {mapToObject} from '@/core/helpers/collections';
import type {PageAnswerMark} from '@/core/records/answer';
import type {FormControl} from '@/core/records/form';
import {type ContentFolder, folderMapper, type MainMediaFolder} from '@/core/records/mediaFolder';
import {forgetAtRestart} from '@/core/store/persistence/restoredReducer';

export type SelectedQuestionState = {
  /**
   * The next answer is given on it. While no question is open that is the photo that was taken last, be
   * it in a session that is no longer open.
   */
  selectedPageId: number | null;
  /** Null while no question is open. */
  control: FormControl | null;
  /** By the page's id. */
  pagesWithAnswers: Record<string, PageAnswerMark>;
  /** The folder whose pages are offered. */
  selectedQuestionFolder: ContentFolder | MainMediaFolder;
};

export const mainGallery: MainMediaFolder = {
  id: null,
  name: 'Main Gallery',
  isMainFolder: true,
  isFolder: true,
};

const initialState: SelectedQuestionState = {
  selectedPageId: null,
  control: null,
  pagesWithAnswers: {},
  selectedQuestionFolder: mainGallery,
};

const reduceQuestion = createReducer(initialState, builder => {
  builder
    .addCase(forms.setControl, (state, {payload}) => {
      state.control = payload.control;
      state.selectedQuestionFolder = mainGallery;
    })
    .addCase(forms.selectPage, (state, {payload}) => {
      state.selectedPageId = payload.pageId;
    })
    .addCase(forms.setPagesWithAnswers, (state, {payload}) => {
      state.pagesWithAnswers = mapToObject(payload);
    })
    .addCase(forms.submitMediaFolder, (state, {payload}) => {
      state.selectedQuestionFolder = payload;
    })
    .addCase(forms.resetSelectedQuestion, () => initialState)

    // What others do to the chosen page and folder
    .addCase(removeContentPageFromState, (state, {payload: pageId}) => {
      if (state.selectedPageId === pageId) {
        state.selectedPageId = null;
      }
    })
    .addCase(updateSessionFolder, (state, {payload}) => {
      if (state.selectedQuestionFolder.id === payload.Id) {
        state.selectedQuestionFolder = folderMapper(payload);
      }
    })
    .addCase(deleteSessionFolder, (state, {payload: folderId}) => {
      if (state.selectedQuestionFolder.id === folderId) {
        state.selectedQuestionFolder = mainGallery;
      }
    });
});

/** The question that is being answered, and the page on which. */
export const selectedQuestionReducer = forgetAtRestart(['control'], reduceQuestion);
