import {put, select, takeEvery} from 'typed-redux-saga';
import {addNotification} from '@/core/actions/noticeActions';
import {guarded} from '@/core/store/workflows';
import {selectedPageSelector} from '../viewer/openedPageSelectors';
import * as actions from './annotationActions';

/** A stroke stays on the page from the moment the finger lifts. */
function* addTempDrawingAnnotation({
  payload: {annotation, tempId},
}: ReturnType<typeof actions.createDrawingAnnotationRequest>) {
  yield* put(actions.addDrawindAnnotation({annotation: {...annotation, Id: tempId}}));
}

function* updateTempDrawingAnnotation({
  payload: {request, response},
}: ReturnType<typeof actions.createDrawingAnnotationSuccess>) {
  const page = yield* select(selectedPageSelector);
  // Another page may be open by now. The hub may have told of the stroke already.
  if (page?.pageId === request.annotation.PageId) {
    yield* put(actions.updateDrawindAnnotation({annotation: response.data}));
  }
  yield* put(actions.deleteDrawindAnnotation({annotationId: request.tempId}));
}

function* removeTempDrawingAnnotation({
  payload: {request},
}: ReturnType<typeof actions.createDrawingAnnotationFailed>) {
  yield* put(actions.deleteDrawindAnnotation({annotationId: request.tempId}));
  yield* put(addNotification({text: "Can't draw an element", notificationCloseButton: true}));
}

export function* drawingAnnotationSaga() {
  yield* takeEvery(actions.createDrawingAnnotationRequest, guarded(addTempDrawingAnnotation));
  yield* takeEvery(actions.createDrawingAnnotationSuccess, guarded(updateTempDrawingAnnotation));
  yield* takeEvery(actions.createDrawingAnnotationFailed, guarded(removeTempDrawingAnnotation));
}
