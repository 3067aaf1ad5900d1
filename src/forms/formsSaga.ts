/*
 * Starts the four sagas of the forms side by side. They are attached forks: an uncaught error in
 * one cancels the others and fails `formsSaga`.
 */
import {fork} from 'typed-redux-saga';
import {selectedQuestionSaga} from './answering/selectedQuestionSaga';
import {attachFormSaga} from './attach/attachFormSaga';
import {selectedFormBackupSaga} from './backup/selectedFormBackupSaga';
import {formListFeatureSaga} from './list/formListSaga';

export function* formsSaga() {
  yield* fork(formListFeatureSaga);
  yield* fork(attachFormSaga);
  yield* fork(selectedFormBackupSaga);
  yield* fork(selectedQuestionSaga);
}
