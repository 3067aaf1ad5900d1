import {combineReducers, createReducer} from '@reduxjs/toolkit';
import type {ContentForm} from '@/core/records/form';
import {selectedQuestionReducer} from './answering/selectedQuestionReducer';
import {waitingFormActionsIdsReducer} from './answering/waitingFormActionsIdsReducer';

const initialFormList: {list: ContentForm[]} = {list: []};

/** All that the phone knows of the open session's forms. */
export const formsSliceReducer = combineReducers({
  formList: createReducer(initialFormList, () => {}),
  selectedQuestion: selectedQuestionReducer,
  waitingFormActionsIds: waitingFormActionsIdsReducer,
});
