import type {DrawingAnnotation} from './annotationActions';

const isSameStroke = (one: DrawingAnnotation, other: DrawingAnnotation) => {
  const [lines = [], others = []] = [one.Coordinates, other.Coordinates];
  return (
    one.Color === other.Color &&
    one.Width === other.Width &&
    lines.length === others.length &&
    lines.every(({End}, index) => End.X === others[index].End.X && End.Y === others[index].End.Y)
  );
};

/**
 * A changed record takes the place of the old one. The hub may also tell of a stroke of this phone
 * before its request is answered: seen twice, a transparent one would flash.
 */
export const isReplacedBy = (old: DrawingAnnotation, record: DrawingAnnotation) =>
  old.Id === record.Id || (old.Timestamp === -1 && isSameStroke(old, record));
