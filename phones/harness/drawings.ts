import type {System} from './device';
import type {View} from './views';

const lengths = ['x', 'y', 'width', 'height', 'cx', 'cy', 'r', 'rx', 'ry', 'bbWidth', 'bbHeight'];
const isLength = /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?(%|px|em|ex|pt|pc|mm|cm|in)?$/i;
const isFilm = (source: unknown) => /"file:[^"]*\.(mov|mp4)"/i.test(JSON.stringify(source) ?? '');

/**
 * What the phones' own half of a library that draws has no guard against: it ends the app. Gives why, or
 * nothing when all can be drawn.
 */
export const findDeadlyDrawing = (system: System, views: View[], around: View[] = []): string => {
  for (const view of views) {
    const {name, props, children} = view;
    if (name === 'RNSVGUse' && around.some(one => one.props.name === props.href)) {
      return `"${props.href}" draws itself without end`;
    }
    const damaged = lengths.find(
      length => typeof props[length] === 'string' && !isLength.test(props[length]),
    );
    if (system === 'android' && name.startsWith('RNSVG') && damaged) {
      return `${name} has no number as its ${damaged}: ${props[damaged]}`;
    }
    // A long film is more than an app may have. Android only takes a picture out of it.
    if (system === 'ios' && name.endsWith('_ExpoImage') && isFilm(props.source)) {
      return 'a whole film lies in its memory, to look for a picture in it';
    }
    const below = findDeadlyDrawing(system, children, [...around, view]);
    if (below) {
      return below;
    }
  }
  return '';
};
