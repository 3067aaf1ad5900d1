import type {AnnotationLine, AnnotationPoint} from '../annotationActions';

const alongShaft = (from: AnnotationPoint, to: AnnotationPoint, length: number) => {
  const [width, height] = [to.X - from.X, to.Y - from.Y];
  const whole = Math.hypot(width, height);
  return {X: from.X + (width / whole) * length, Y: from.Y + (height / whole) * length};
};

/**
 * Where the barbs of an arrow begin before they are turned: as far from each end as three widths of
 * the line, on a short arrow beyond its other end.
 */
export const getArrowEnds = ({Start, End}: AnnotationLine, width: number) => {
  const length = 3 * width;
  // An arrow without a length points up at its head and down at its tail.
  const isPoint = Start.X === End.X && Start.Y === End.Y;
  return {
    head: isPoint ? {X: End.X, Y: End.Y + length} : alongShaft(End, Start, length),
    tail: isPoint ? {X: Start.X, Y: Start.Y - length} : alongShaft(Start, End, length),
  };
};
