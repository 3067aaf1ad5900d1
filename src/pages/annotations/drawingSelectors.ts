import type {RootState} from '@/core/store/rootReducer';

const openedSelector = (state: RootState) => state.currentContentPages.selectedPage;
const penSelector = (state: RootState) => openedSelector(state).drawingSettings;

export const drawingAnnotationsSelector = (state: RootState) =>
  openedSelector(state).drawingAnnotations;

/** A finger draws instead of moving the page. */
export const drawingSelector = (state: RootState) => penSelector(state).drawing;
export const settingsOpenSelector = (state: RootState) => penSelector(state).open;
export const colorSelector = (state: RootState) => penSelector(state).color;
export const opacitySelector = (state: RootState) => penSelector(state).opacity;
export const sizeSelector = (state: RootState) => penSelector(state).size;
