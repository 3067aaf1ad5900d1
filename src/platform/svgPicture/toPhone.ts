import type {XmlAST} from 'react-native-svg';
import {getDrawnAttributes} from './drawnAttributes';
import {findMissingSize} from './findMissingSize';
import {pathData} from './pathData';

const names: Record<string, string> = {amp: '&', lt: '<', gt: '>', quot: '"', apos: "'"};

const decode = (text: string) =>
  text.replace(/&(?:#(\d+)|#x([\da-f]+)|(amp|lt|gt|quot|apos));/gi, (_, decimal, hex, name) =>
    name
      ? names[name.toLowerCase()]
      : String.fromCodePoint(Number.parseInt(decimal ?? hex, decimal ? 10 : 16)),
  );

/**
 * The markup comes from the phone of the person who signed. Shapes and text only draw: other elements fetch
 * pictures from anywhere, or draw themselves without end, which ends the app.
 */
const drawn = new Set([
  'g',
  'path',
  'line',
  'polyline',
  'polygon',
  'rect',
  'circle',
  'ellipse',
  'text',
  'tspan',
]);

/** Phones draw what lies in each other by calls in each other, and run out of room for them. */
const MOST_LEVELS = 20;
/** Android keeps the whole drawing in its memory, dot by dot. */
const largest = {width: 2000, height: 500};

const isDrawable = (child: XmlAST | string) =>
  // Damaged path data ends the app on Android.
  typeof child === 'string' || (drawn.has(child.tag) && pathData.test(String(child.props.d ?? '')));

const clean = (element: XmlAST, level: number): XmlAST => {
  const props = getDrawnAttributes(element.props) as XmlAST['props'];
  if (props.fontFamily === 'Mr Dafoe') {
    // Android would look for a slanted file of the typeface, and take its own when there is none.
    delete props.fontStyle;
  }
  const children = level < MOST_LEVELS ? (element.children as (XmlAST | string)[]) : [];
  return {
    ...element,
    props,
    children: children
      .filter(isDrawable)
      .map(child => (typeof child === 'string' ? decode(child) : clean(child, level + 1))),
  };
};

/** What browsers make of a document by themselves, and the phones' library doesn't. */
export const toPhone = (document: XmlAST): XmlAST => {
  const {props, ...drawing} = clean(document, 0);
  // The phones' library can't turn a whole drawing.
  const {transform: _, ...own} = {...props, ...findMissingSize(props)} as Record<string, unknown>;
  for (const [side, most] of Object.entries(largest)) {
    const size = String(own[side] ?? '');
    if (Number.parseFloat(size) > (size.endsWith('%') ? 100 : most)) {
      own[side] = most;
    }
  }
  return {...drawing, props: own as XmlAST['props']};
};
