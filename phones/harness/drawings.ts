import type {System} from './device';
import type {View} from './views';

const lengths = ['x', 'y', 'width', 'height', 'cx', 'cy', 'r', 'rx', 'ry', 'bbWidth', 'bbHeight'];
const isLength = /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?(%|px|em|ex|pt|pc|mm|cm|in)?$/i;
const isNoPhoto = (source: unknown) =>
  /"file:[^"]*\.(mov|mp4|pdf)"/i.test(JSON.stringify(source) ?? '');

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
    // More than an app may have. Android only takes a picture out of a film, and none out of a plan.
    if (system === 'ios' && name.endsWith('_ExpoImage') && isNoPhoto(props.source)) {
      return 'a whole film or plan lies in its memory, to make a small picture of it';
    }
    const below = findDeadlyDrawing(system, children, [...around, view]);
    if (below) {
      return below;
    }
  }
  return '';
};
