import {configureStore} from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import {addNotification} from '@/core/actions/noticeActions';
import type {RootState} from '@/core/store/rootReducer';
import {currentContentPagesReducer} from '../currentContentPagesReducer';
import type {OpenedPage} from '../viewer/openedPage';
import {closePage, setOpenedPage} from '../viewer/viewerActions';
import * as actions from './annotationActions';
import {drawingAnnotationSaga} from './drawingAnnotationSaga';

const annotation = {
  PageId: 7,
  Type: 0,
  Color: 'rgba(251,0,14,0.5)',
  Width: 15,
  Timestamp: -1,
  Coordinates: [{Start: {X: 1, Y: 1}, End: {X: 2.5, Y: 1}}],
};
const request = {annotation, tempId: 1_800_000_000_000};
const saved = {...annotation, Id: 55, Timestamp: 1_800_000_000_050};

const start = () => {
  const notices: unknown[] = [];
  const saga = createSagaMiddleware();
  const store = configureStore({
    reducer: (state: RootState | undefined, action) => {
      if (addNotification.match(action)) {
        notices.push(action.payload.text);
      }
      return {
        currentContentPages: currentContentPagesReducer(state?.currentContentPages, action),
      } as RootState;
    },
    middleware: getDefault => getDefault({thunk: false, serializableCheck: false}).concat(saga),
  });
  saga.run(drawingAnnotationSaga);
  const open = (pageId: number) =>
    store.dispatch(setOpenedPage({selectedPage: {pageId} as OpenedPage}));
  open(7);
  store.dispatch(actions.createDrawingAnnotationRequest(request));
  return {
    put: store.dispatch,
    open,
    notices,
    ids: () =>
      store.getState().currentContentPages.selectedPage.drawingAnnotations.map(({Id}) => Id),
  };
};

const answer = actions.createDrawingAnnotationSuccess({
  request,
  response: {status: 200, data: saved},
});

it('shows a stroke at once, and the record of the service instead when it has come', () => {
  const {put, ids} = start();
  expect(ids()).toEqual([request.tempId]);
  put(answer);
  expect(ids()).toEqual([55]);
});

it('shows one stroke, below later ones, when the hub tells of it before the answer', () => {
  const {put, ids} = start();
  put(actions.updateDrawindAnnotation({annotation: saved}));
  expect(ids()).toEqual([55]);
  put(actions.updateDrawindAnnotation({annotation: {...saved, Id: 56, Color: 'rgba(0,0,0,1)'}}));
  put(answer);
  expect(ids()).toEqual([55, 56]);
});

const failure = actions.createDrawingAnnotationFailed({request, error: new Error('no answer')});

it('takes back a stroke that was refused, and says so', () => {
  const {put, ids, notices} = start();
  put(failure);
  expect(ids()).toEqual([]);
  expect(notices).toEqual(["Can't draw an element"]);
});

it('keeps a stroke of which only the answer was lost', () => {
  const {put, ids, notices} = start();
  put(actions.updateDrawindAnnotation({annotation: saved}));
  put(failure);
  expect(ids()).toEqual([55]);
  expect(notices).toEqual([]);
});

it('puts no late answer on another page', () => {
  const {put, open, ids} = start();
  put(closePage());
  open(8);
  put(answer);
  expect(ids()).toEqual([]);
});
