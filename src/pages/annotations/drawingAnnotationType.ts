import type {DrawingAnnotation} from './annotationActions';

/** The kinds of marks that the app draws. */
export enum DrawingAnnotationType {
  Poliline = 0,
  Polygon = 107,
  Line = 100,
  Rectangle = 101,
  Rectangle2 = 103,
  Ellipce = 102,
  Ellipce2 = 104,
  Arrow = 105,
  Arrow2 = 106,
  Text = 3,
  FormAnswer = 6,
  Hotspot = 8,
  Group = 9,
}

export const isDrawingAnnotation = (annotation: unknown): annotation is DrawingAnnotation =>
  (annotation as DrawingAnnotation | null)?.Type !== undefined &&
  DrawingAnnotationType[(annotation as DrawingAnnotation).Type] !== undefined;

export const filterDrawingAnnotations = (annotations: unknown[]) =>
  annotations.filter(isDrawingAnnotation);
