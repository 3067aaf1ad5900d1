import {combineReducers, createReducer} from '@reduxjs/toolkit';
import {
  syncBackupFormAnswersSetData,
  syncBackupFormCountersValuesSetData,
  syncBackupFormQuestionStatusesSetData,
} from '@/core/actions/backupActions';
import {setQuestionsFilters} from '@/core/actions/formActions';
import {openSession} from '@/core/actions/sessionActions';
import {createBackupMapReducer} from './backupMapReducer';
import {allQuestionGroups} from './questionsFilter';

/** The groups of questions that the user wants to see. */
const filteredQuestionsStatuses = createReducer(allQuestionGroups, builder => {
  builder
    .addCase(setQuestionsFilters, (_, {payload}) => payload)
    .addCase(openSession, () => allQuestionGroups);
});

/** What the phone keeps of the user's answers and of how the questions stand. */
export const selectedFormReducer = combineReducers({
  backupFormAnswers: createBackupMapReducer(syncBackupFormAnswersSetData),
  backupFormQuestionStatuses: createBackupMapReducer(syncBackupFormQuestionStatusesSetData),
  backupFormCountersValues: createBackupMapReducer(syncBackupFormCountersValuesSetData),
  filteredQuestionsStatuses,
});
