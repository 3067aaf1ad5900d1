import type {AnnotationPoint, DrawingAnnotation} from './annotationActions';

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

const isPlace = ({X, Y}: AnnotationPoint) =>
  [X, Y].every(length => typeof length === 'number' && Math.abs(length) < 1e6);

/** Android ends the app over a place that it can't draw, again at each opening of the page. */
const isDrawable = ({Coordinates, Anchor, TopLeft}: DrawingAnnotation) =>
  [Anchor, TopLeft, ...(Coordinates ?? []).flatMap(line => [line?.Start, line?.End])].every(
    point => !point || isPlace(point),
  );

export const isDrawingAnnotation = (annotation: unknown): annotation is DrawingAnnotation =>
  (annotation as DrawingAnnotation | null)?.Type !== undefined &&
  DrawingAnnotationType[(annotation as DrawingAnnotation).Type] !== undefined &&
  isDrawable(annotation as DrawingAnnotation);

export const filterDrawingAnnotations = (annotations: unknown[]) =>
  annotations.filter(isDrawingAnnotation);
