/*
 * Starts the long-running workflows of the pages, from loading the list to drawing annotations,
 * and ends as soon as they are started.
 */
import {spawn} from 'typed-redux-saga';
import {guarded} from '@/core/store/workflows';
import {drawingAnnotationSaga} from './annotations/drawingAnnotationSaga';
import {contentMediaSaga} from './list/contentMediaSaga';
import {deletePageSaga} from './list/deletePageSaga';
import {folderPermissionsChangedSaga} from './list/folderPermissionsChangedSaga';
import {mediaTrashBinSaga} from './trash/mediaTrashBinSaga';
import {openPageSaga} from './viewer/openPageSaga';

const workflows = [
  contentMediaSaga,
  folderPermissionsChangedSaga,
  deletePageSaga,
  mediaTrashBinSaga,
  openPageSaga,
  drawingAnnotationSaga,
];

export function* pagesSaga() {
  for (const workflow of workflows) {
    // Spawned tasks are detached, so a failing or cancelled one takes neither its siblings nor
    // this saga with it.
    yield* spawn(guarded(workflow));
  }
}
