import {put, select, takeEvery} from 'typed-redux-saga';
import {addNotification} from '@/core/actions/noticeActions';
import {guarded} from '@/core/store/workflows';
import {selectedPageSelector} from '../viewer/openedPageSelectors';
import * as actions from './annotationActions';
import {drawingAnnotationsSelector} from './drawingSelectors';
import {isReplacedBy} from './isReplacedBy';

/** A stroke stays on the page from the moment the finger lifts. */
function* addTempDrawingAnnotation({
  payload: {annotation, tempId},
}: ReturnType<typeof actions.createDrawingAnnotationRequest>) {
  const stroke = {...annotation, Id: tempId, isBeingSent: true};
  yield* put(actions.addDrawindAnnotation({annotation: stroke}));
}

function* updateTempDrawingAnnotation({
  payload: {request, response},
}: ReturnType<typeof actions.createDrawingAnnotationSuccess>) {
  const page = yield* select(selectedPageSelector);
  const annotations = yield* select(drawingAnnotationsSelector);
  // Another page may be open by now. What the hub has told of already keeps its place: strokes lie
  // over each other on every phone alike.
  const isKnown = annotations.some(({Id}) => Id === response.data.Id);
  if (page?.pageId === request.annotation.PageId && !isKnown) {
    yield* put(actions.addDrawindAnnotation({annotation: response.data}));
  }
  yield* put(actions.deleteDrawindAnnotation({annotationId: request.tempId}));
}

function* removeTempDrawingAnnotation({
  payload: {
    request: {annotation, tempId},
  },
}: ReturnType<typeof actions.createDrawingAnnotationFailed>) {
  yield* put(actions.deleteDrawindAnnotation({annotationId: tempId}));
  // Only the answer may be lost: a user who hears of a failure draws the stroke again, and has it twice.
  const annotations = yield* select(drawingAnnotationsSelector);
  if (!annotations.some(saved => isReplacedBy({...annotation, Id: tempId}, saved))) {
    yield* put(addNotification({text: "Can't draw an element", notificationCloseButton: true}));
  }
}

export function* drawingAnnotationSaga() {
  yield* takeEvery(actions.createDrawingAnnotationRequest, guarded(addTempDrawingAnnotation));
  yield* takeEvery(actions.createDrawingAnnotationSuccess, guarded(updateTempDrawingAnnotation));
  yield* takeEvery(actions.createDrawingAnnotationFailed, guarded(removeTempDrawingAnnotation));
}
