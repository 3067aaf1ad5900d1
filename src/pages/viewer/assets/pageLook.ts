import type {Size} from './fitToWindow';

type Point = {x: number; y: number};

/** How large a page shows, and how far its middle stands from that of the window. */
export type PageLook = Point & {scale: number};

export const WHOLE: PageLook = {scale: 1, x: 0, y: 0};
const LARGEST = 8;

const within = (value: number, from: number, to: number) => Math.min(Math.max(value, from), to);

/** What was between the fingers stays between them, however they spread and move. */
export const enlarge = (
  {scale, x, y}: PageLook,
  times: number,
  from: Point,
  to: Point = from,
): PageLook => {
  const newScale = within(scale * times, 1, LARGEST);
  const growth = newScale / scale;
  return {scale: newScale, x: to.x - (from.x - x) * growth, y: to.y - (from.y - y) * growth};
};

/** A page can be moved only as far as it is larger than the window. */
export const keepInSight = ({scale, x, y}: PageLook, page: Size, window: Size): PageLook => {
  const spareX = Math.max(0, (page.width * scale - window.width) / 2);
  const spareY = Math.max(0, (page.height * scale - window.height) / 2);
  return {scale, x: within(x, -spareX, spareX), y: within(y, -spareY, spareY)};
};
