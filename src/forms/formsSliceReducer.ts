import {combineReducers} from '@reduxjs/toolkit';
import {selectedQuestionReducer} from './answering/selectedQuestionReducer';
import {keptAnswersReducer} from './answering/unsent/keptAnswers';
import {waitingFormActionsIdsReducer} from './answering/waitingFormActionsIdsReducer';
import {selectedFormReducer} from './backup/selectedFormReducer';
import {formListReducer} from './list/formListReducer';

/** All that the phone knows of the open session's forms. */
export const formsSliceReducer = combineReducers({
  formList: formListReducer,
  selectedForm: selectedFormReducer,
  selectedQuestion: selectedQuestionReducer,
  keptAnswers: keptAnswersReducer,
  waitingFormActionsIds: waitingFormActionsIdsReducer,
});
