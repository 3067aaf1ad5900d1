import type {AnnotationLine, AnnotationPoint} from './annotationActions';

/** Where the shown page lies in the window. */
export type PanelArea = {x: number; y: number; width: number; height: number};

const within = (value: number, size: number) => Math.min(Math.max(value, 0), size);

/** A place in the window as one on the page; outside the page, the nearest on its edge. */
export const toPagePoint = (
  place: {x: number; y: number},
  area: PanelArea,
  documentWidth: number,
): AnnotationPoint => {
  const zoom = area.width > 0 ? documentWidth / area.width : 1;
  return {
    X: within(place.x - area.x, area.width) * zoom,
    Y: within(place.y - area.y, area.height) * zoom,
  };
};

/** The stroke with one more point, or the same one when the finger stands still. */
export const addPoint = (points: AnnotationPoint[], point: AnnotationPoint) => {
  const last = points.at(-1);
  return last && last.X === point.X && last.Y === point.Y ? points : [...points, point];
};

export const toLines = (points: AnnotationPoint[]): AnnotationLine[] =>
  points.slice(1).map((End, index) => ({Start: points[index], End}));
