import {pathData} from './pathData';

const number = String.raw`[+-]?(?:\d+(?:\.\d*)?|\.\d+)(?:[eE][+-]?\d+)?`;
const gap = String.raw`(?:\s*,\s*|\s+)`;
const pair = `${number}${gap}${number}`;

const isNumber = new RegExp(`^${number}$`);
const isLength = new RegExp(`^${number}(?:px|em|ex|pt|pc|mm|cm|in|%)?$`);
const isColor = /^(#[\da-f]{3,8}|[a-z]+|(rgb|hsl)a?\([\d\s.,%]+\))$/i;

const allOf = (names: string, form: RegExp) =>
  names.split(' ').map((name): [string, RegExp] => [name, form]);

/** Android ends the app over a length or a word that it doesn't know, so each has its form here. */
const forms = new Map([
  ...allOf('x y width height cx cy r rx ry x1 y1 x2 y2 dx dy', isLength),
  ...allOf('fontSize letterSpacing strokeWidth', isLength),
  ...allOf('opacity fillOpacity strokeOpacity strokeMiterlimit strokeDashoffset', isNumber),
  ...allOf('fill stroke', isColor),
  ['d', pathData],
  ['points', new RegExp(`^${pair}(?:${gap}${pair})*$`)],
  ['viewBox', new RegExp(`^${pair}${gap}${pair}$`)],
  ['preserveAspectRatio', /^[a-z]+( [a-z]+)?$/i],
  ['strokeDasharray', new RegExp(`^${number}(?:${gap}${number})*$`)],
  ['transform', /^((matrix|translate|scale|rotate|skewX|skewY)\([\d\s.,eE+-]+\)[\s,]*)+$/],
  ['strokeLinecap', /^(butt|round|square)$/],
  ['strokeLinejoin', /^(miter|round|bevel)$/],
  ['fillRule', /^(nonzero|evenodd)$/],
  ['fontFamily', /^[a-z"'][^/\\]*$/i],
  ['fontStyle', /^(normal|italic|oblique)$/],
  ['fontWeight', /^(normal|bold|[1-9]00)$/],
  ['textAnchor', /^(start|middle|end)$/],
]);

const isDrawn = ([name, value]: [string, unknown]) =>
  value !== Number.POSITIVE_INFINITY && forms.get(name)?.test(String(value).trim());

/** What says how a shape looks. Anything else in the markup would reach the app's own controls. */
export const getDrawnAttributes = ({style, ...attributes}: Record<string, unknown>) =>
  Object.fromEntries(Object.entries({...attributes, ...(style as object)}).filter(isDrawn));
