import {createAction} from '@reduxjs/toolkit';
import {createRequestActions} from '@/core/actions/createRequestActions';

export type AnnotationPoint = {X: number; Y: number};
export type AnnotationLine = {Start: AnnotationPoint; End: AnnotationPoint};

/** A mark on a page, as the service sends it. What is not named here passes through. */
export type DrawingAnnotation = {
  /** Until the service has answered, a number of this phone. */
  Id: number;
  PageId: number;
  Type: number;
  /** In units of the page. */
  Coordinates?: AnnotationLine[];
  Color?: string;
  Width?: number;
  Timestamp?: number;
  FontSize?: number;
  TopLeft?: AnnotationPoint;
  Text?: string;
  Anchor?: AnnotationPoint;
  ParentAnnotationId?: number | null;
  /** The service hasn't answered yet, and only this phone has it for sure. */
  isBeingSent?: boolean;
};

export type NewDrawingAnnotation = Omit<DrawingAnnotation, 'Id'>;

export const {
  request: createDrawingAnnotationRequest,
  success: createDrawingAnnotationSuccess,
  failed: createDrawingAnnotationFailed,
} = createRequestActions<{annotation: NewDrawingAnnotation; tempId: number}, DrawingAnnotation>(
  'CREATE_DRAWING_ANNOTATION',
);

// The marks on the open page
export const setDrawingAnnotations = createAction<{annotations: DrawingAnnotation[]}>(
  '[PAGES]SET_DRAWING_ANNOTATIONS',
);
type OneAnnotation = {annotation: DrawingAnnotation};
export const addDrawindAnnotation = createAction<OneAnnotation>('[PAGES]ADD_DRAWING_ANNOTATION');
export const updateDrawindAnnotation = createAction<OneAnnotation>(
  '[PAGES]UPDATE_DRAWING_ANNOTATION',
);
export const deleteDrawindAnnotation = createAction<{annotationId: number}>(
  '[PAGES]DELETE_DRAWING_ANNOTATION',
);

// The pen
export const startDrawing = createAction('[PAGES]START_DRAWING');
export const endDrawing = createAction('[PAGES]END_DRAWING');
export const openSettings = createAction('[PAGES]OPEN_SETTINGS');
export const closeSettings = createAction('[PAGES]CLOSE_SETTINGS');
/** "#" and six digits */
export const setLineColor = createAction<string>('[PAGES]SET_LINE_COLOR');
export const setLineSize = createAction<number>('[PAGES]SET_LINE_SIZE');
export const setLineOpacity = createAction<number>('[PAGES]SET_LINE_OPACITY');
