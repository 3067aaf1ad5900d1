import {createReducer, original} from '@reduxjs/toolkit';
import {initApp} from '@/core/actions/appActions';
import {combineActions} from '@/core/actions/combineActions';
import {openPage, resetContentPages} from '@/core/actions/pageActions';
import * as annotations from '../annotations/annotationActions';
import {isReplacedBy} from '../annotations/isReplacedBy';
import type {OpenedPage} from './openedPage';
import {closePage, setOpenedPage} from './viewerActions';

/** The page in the viewer, with what is drawn on it. */
export type SelectedPageState = {
  isPageOpened: boolean;
  selectedPage: OpenedPage | null;
  /** In the order of drawing: later ones lie on top. */
  drawingAnnotations: annotations.DrawingAnnotation[];
  drawingSettings: {drawing: boolean; open: boolean; color: string; size: number; opacity: number};
};

const initialState: SelectedPageState = {
  isPageOpened: false,
  selectedPage: null,
  drawingAnnotations: [],
  drawingSettings: {drawing: false, open: false, color: '#FB000E', size: 15, opacity: 1},
};

/** The marks as they are: looked through in the draft of a reducer, all their points would be copied. */
const marksOf = ({drawingAnnotations}: SelectedPageState) => original(drawingAnnotations) ?? [];

export const selectedPageReducer = createReducer(initialState, builder => {
  builder
    .addCase(openPage, state => {
      state.isPageOpened = true;
    })
    .addCase(setOpenedPage, (state, {payload}) => {
      state.selectedPage = payload.selectedPage;
    })

    .addCase(annotations.setDrawingAnnotations, (state, {payload}) => {
      state.drawingAnnotations = payload.annotations;
    })
    .addCase(annotations.addDrawindAnnotation, (state, {payload}) => {
      state.drawingAnnotations.push(payload.annotation);
    })
    .addCase(annotations.updateDrawindAnnotation, (state, {payload: {annotation}}) => {
      state.drawingAnnotations = [
        ...marksOf(state).filter(old => !isReplacedBy(old, annotation)),
        annotation,
      ];
    })
    .addCase(annotations.deleteDrawindAnnotation, (state, {payload}) => {
      state.drawingAnnotations = marksOf(state).filter(({Id}) => Id !== payload.annotationId);
    })

    .addCase(annotations.startDrawing, ({drawingSettings}) => {
      drawingSettings.drawing = true;
    })
    .addCase(annotations.endDrawing, ({drawingSettings}) => {
      drawingSettings.drawing = false;
      drawingSettings.open = false;
    })
    .addCase(annotations.openSettings, ({drawingSettings}) => {
      drawingSettings.open = true;
    })
    .addCase(annotations.closeSettings, ({drawingSettings}) => {
      drawingSettings.open = false;
    })
    .addCase(annotations.setLineColor, ({drawingSettings}, {payload}) => {
      drawingSettings.color = payload;
    })
    .addCase(annotations.setLineSize, ({drawingSettings}, {payload}) => {
      drawingSettings.size = payload;
    })
    .addCase(annotations.setLineOpacity, ({drawingSettings}, {payload}) => {
      drawingSettings.opacity = payload;
    })

    // An app that died with a page open starts without one.
    .addMatcher(combineActions(closePage, resetContentPages, initApp), () => initialState);
});
