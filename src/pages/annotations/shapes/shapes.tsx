/*
 * Draws the marks of a page as SVG, in the coordinates of the annotation records and without state
 * of its own. Free-hand lines and polygons turn their geometry into a point list through
 * listPoints, while rectangles and ellipses take their fill or outline from paint. An arrow is put
 * together from Line, once for the shaft and once for each barb.
 */
import {
  Circle,
  G,
  Path,
  Ellipse as SvgEllipse,
  Line as SvgLine,
  Polygon as SvgPolygon,
  Polyline as SvgPolyline,
  Rect as SvgRect,
  Text as SvgText,
  TSpan,
} from 'react-native-svg';
import type {AnnotationLine, AnnotationPoint, DrawingAnnotation} from '../annotationActions';
import {getArrowEnds} from './arrowEnds';

type Stroke = {width?: number; color?: string};
type OfLine = Stroke & {line: AnnotationLine};
type Outline = OfLine & {isFilled?: boolean};
/**
 * Saved marks come as lines, a stroke in progress as points. Where both are given, lines that are
 * not empty win.
 */
type Chain = Stroke & {lines?: AnnotationLine[]; points?: AnnotationPoint[]};

export const Line = ({line: {Start, End}, width, color}: OfLine) => (
  <SvgLine
    x1={Start.X}
    y1={Start.Y}
    x2={End.X}
    y2={End.Y}
    stroke={color}
    strokeWidth={width}
    strokeLinecap="round"
  />
);

/**
 * Takes the start of each line and the end of the last, so each line must begin where the one
 * before it ended. Lines (0,0)-(5,0) and (5,0)-(5,5) give "0,0 5,0 5,5". With nothing to list the
 * result is an empty string, on which the callers draw nothing.
 */
const listPoints = ({lines, points = []}: Chain) => {
  const last = lines?.at(-1);
  const corners = lines && last ? [...lines.map(({Start}) => Start), last.End] : points;
  return corners.map(({X, Y}) => `${X},${Y}`).join(' ');
};

/** A free-hand line, or the stroke that a finger is drawing. */
export const Polyline = (props: Chain) => {
  const points = listPoints(props);
  return points ? (
    <SvgPolyline
      points={points}
      fill="none"
      stroke={props.color}
      strokeWidth={props.width}
      strokeLinecap="round"
    />
  ) : null;
};

export const Polygon = (props: Chain) => {
  const points = listPoints(props);
  return points ? (
    <SvgPolygon
      points={points}
      fill={props.color}
      fillOpacity={0.25}
      stroke={props.color}
      strokeWidth={props.width}
      strokeLinecap="round"
    />
  ) : null;
};

/**
 * A filled shape gets no stroke, so its width has no effect.
 */
const paint = ({width, color, isFilled = false}: Outline) =>
  isFilled ? {fill: color} : {fill: 'none', stroke: color, strokeWidth: width};

/**
 * The line is a diagonal and may run in any direction, while SVG allows no negative size. From
 * (30,40) to (10,10) the corner is (10,10), the width 20 and the height 30.
 */
export const Rect = (props: Outline) => {
  const {Start, End} = props.line;
  return (
    <SvgRect
      x={Math.min(Start.X, End.X)}
      y={Math.min(Start.Y, End.Y)}
      width={Math.abs(End.X - Start.X)}
      height={Math.abs(End.Y - Start.Y)}
      strokeLinecap="round"
      {...paint(props)}
    />
  );
};

/**
 * Fills the box whose diagonal is the line: (10,10) to (50,30) gives the centre (30,20) and the
 * radii 20 and 10.
 */
export const Ellipce = (props: Outline) => {
  const {Start, End} = props.line;
  return (
    <SvgEllipse
      cx={(Start.X + End.X) / 2}
      cy={(Start.Y + End.Y) / 2}
      rx={Math.abs(Start.X - End.X) / 2}
      ry={Math.abs(Start.Y - End.Y) / 2}
      {...paint(props)}
    />
  );
};

/**
 * Degrees to either side of the shaft, so the two barbs open to 44.
 */
const BARB_ANGLES = [22, -22];

export const Arrow = ({
  line,
  width = 0,
  color,
  isDouble = false,
}: OfLine & {isDouble?: boolean}) => {
  // Both points lie on the shaft's direction, three widths from their tip. Turning them about that
  // tip keeps the distance, so a pen of 4 has barbs 12 long.
  const {head, tail} = getArrowEnds(line, width);
  const barbs = [{end: 'head', from: head, tip: line.End}];
  if (isDouble) {
    barbs.push({end: 'tail', from: tail, tip: line.Start});
  }
  return (
    <G>
      <Line line={line} width={width} color={color} />
      {barbs.flatMap(({end, from, tip}) =>
        BARB_ANGLES.map(angle => (
          <G key={`${end} ${angle}`} transform={`rotate(${angle} ${tip.X} ${tip.Y})`}>
            <Line line={{Start: from, End: tip}} width={width} color={color} />
          </G>
        )),
      )}
    </G>
  );
};

type TextProps = {point?: AnnotationPoint; text: string; color?: string; fontSize: number};

/**
 * SVG text does not break at a newline, so each line is placed by itself, 1.2 font sizes below the
 * last. At Y 100 and size 30 the baselines are 126 and 162. An empty line is drawn as a space.
 */
export const Text = ({point, text, color, fontSize}: TextProps) =>
  point ? (
    <SvgText fontSize={fontSize} fontWeight="bold" fill={color}>
      {text.split('\n').map((line, index) => (
        <TSpan
          // biome-ignore lint/suspicious/noArrayIndexKey: a line is known by its place alone
          key={index}
          x={point.X}
          y={point.Y - fontSize / 3 + (index + 1) * 1.2 * fontSize}
        >
          {line || ' '}
        </TSpan>
      ))}
    </SvgText>
  ) : null;

/** Marks the place that an answer of a form is about: a ticked box, its lower right corner there. */
export const Answer = ({point: {X, Y}, color}: {point: AnnotationPoint; color?: string}) => (
  <G>
    <Circle cx={X - 15} cy={Y - 15} r={30} fill="#fff" />
    <Path
      d={`M${X} ${Y - 17}V${Y}H${X - 30}V${Y - 30}H${X - 12}M${X} ${Y - 30}L${X - 15} ${Y - 10}L${X - 23} ${Y - 17}`}
      fill="none"
      stroke={color}
      strokeWidth={5}
    />
  </G>
);

/** A pin with a tick, where the group of a hotspot stands. A group inside another has none. */
export const Hotspot = ({parentAnnotation}: {parentAnnotation?: DrawingAnnotation}) => {
  const place = parentAnnotation?.Anchor;
  if (!place || parentAnnotation.ParentAnnotationId) {
    return null;
  }
  const {X, Y} = place;
  // The place is the upper left corner of the pin, not its tip: at (100,200) the tip is at
  // (125,260).
  return (
    <Path
      d={`M${X} ${Y}h50v40l-25 20l-25 -20L${X} ${Y}M${X + 25} ${Y + 34}l-11 -11M${X + 25} ${Y + 34}l15 -19`}
      fill="none"
      stroke={parentAnnotation.Color}
      strokeWidth={4}
    />
  );
};
