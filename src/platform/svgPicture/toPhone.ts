import type {XmlAST} from 'react-native-svg';
import {pathData} from './pathData';

const names: Record<string, string> = {amp: '&', lt: '<', gt: '>', quot: '"', apos: "'"};

const decode = (text: string) =>
  text.replace(/&(?:#(\d+)|#x([\da-f]+)|(amp|lt|gt|quot|apos));/gi, (_, decimal, hex, name) =>
    name
      ? names[name.toLowerCase()]
      : String.fromCodePoint(Number.parseInt(decimal ?? hex, decimal ? 10 : 16)),
  );

/**
 * Who signs sends the markup. Shapes and text only draw: other elements fetch pictures from anywhere, or
 * draw themselves without end, which ends the app.
 */
const drawn = new Set([
  'svg',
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

const isDrawable = (child: XmlAST | string) =>
  typeof child === 'string' || (drawn.has(child.tag) && pathData.test(String(child.props.d ?? '')));

/** What browsers make of a document by themselves, and the phones' library doesn't. */
export const toPhone = (element: XmlAST): XmlAST => {
  if (element.props.fontFamily === 'Mr Dafoe') {
    // Android would look for a slanted file of the typeface, and take its own when there is none.
    delete element.props.fontStyle;
  }
  // Damaged path data ends the app on Android.
  element.children = (element.children as (XmlAST | string)[])
    .filter(isDrawable)
    .map(child => (typeof child === 'string' ? decode(child) : toPhone(child)));
  return element;
};
