import {addDays} from 'date-fns/addDays';
import {addHours} from 'date-fns/addHours';
import {addWeeks} from 'date-fns/addWeeks';
import {format} from 'date-fns/format';
import {subMonths} from 'date-fns/subMonths';
import {readTime} from '@/core/helpers/dates';
import type {HealthData} from '../values/healthData';
import {HealthDataPresenterFactory} from '../values/healthDataPresenter';

/** A moment in milliseconds, and what was measured then. */
export type ChartPoint = {x: number; y: number};

/** The stretch of time that shows, in milliseconds. */
export type ChartDomain = {start: number; end: number};

export const ChartZoomLevel = {Day: 0, Week: 1, Month: 2} as const;
export type ChartZoomLevel = (typeof ChartZoomLevel)[keyof typeof ChartZoomLevel];

/** The points of one measure, the oldest first. */
export const getChartData = (records: HealthData[], measure: number): ChartPoint[] =>
  records
    .filter(({type}) => type === measure)
    .map(({createdOn, value}) => ({x: readTime(createdOn), y: value}))
    .sort((a, b) => a.x - b.x);

/** What shows at a zoom level: the latest measurement stands near the right edge. */
export const getZoomDomain = (level: ChartZoomLevel, latest: number): ChartDomain => {
  const edges = {
    [ChartZoomLevel.Day]: [addDays(latest, -1), addHours(latest, 3)],
    [ChartZoomLevel.Week]: [addWeeks(latest, -1), addDays(latest, 1)],
    [ChartZoomLevel.Month]: [subMonths(latest, 1), addWeeks(latest, 1)],
  };
  const [start, end] = edges[level];
  return {start: start.getTime(), end: end.getTime()};
};

/** How many points lie before a moment. */
const countBefore = (points: ChartPoint[], moment: number) => {
  let [low, high] = [0, points.length];
  while (low < high) {
    const middle = (low + high) >> 1;
    if (points[middle].x < moment) {
      low = middle + 1;
    } else {
      high = middle;
    }
  }
  return low;
};

/** The points within a stretch of time, its bounds included. */
export const findCurrentData = (points: ChartPoint[], {start, end}: ChartDomain) =>
  points.slice(countBefore(points, start), countBefore(points, end + 1));

const MOST_POINTS = 50;

/**
 * What is drawn of a stretch of time: not more than can be told apart, and one point beyond each edge, so
 * that the line comes in and goes out. Counted from the latest point on, so that the same ones show
 * while the user pans and older ones are put before them.
 */
export const thinPoints = (points: ChartPoint[], {start, end}: ChartDomain) => {
  const first = countBefore(points, start);
  const behind = countBefore(points, end + 1);
  const step = 2 ** Math.max(0, Math.ceil(Math.log2((behind - first) / MOST_POINTS)));
  const thinned: ChartPoint[] = [];
  const offset = (points.length - 1) % step;
  const begin = Math.max(offset, first - step - ((first - offset) % step));
  for (let index = begin; index < Math.min(points.length, behind + step); index += step) {
    thinned.push(points[index]);
  }
  return thinned;
};

/** The stretch after a pan. The user can't lose the measurements from sight. */
export const keepInSight = (
  {start, end}: ChartDomain,
  points: ChartPoint[],
  isWhole: boolean,
): ChartDomain => {
  const tooLate = Math.max(0, start - points[points.length - 1].x);
  // Where older ones may still come, the way back is open.
  const tooEarly = isWhole ? Math.max(0, points[0].x - end) : 0;
  return {start: start - tooLate + tooEarly, end: end - tooLate + tooEarly};
};

/** "80-120 mmHg": the unit stands once. Nothing where nothing was measured. */
export const formatDataRange = (points: ChartPoint[], unit: number) => {
  if (points.length === 0) {
    return undefined;
  }
  let [min, max] = [points[0].y, points[0].y];
  for (const {y} of points) {
    min = Math.min(min, y);
    max = Math.max(max, y);
  }
  const [from, to] = [min, max].map(value => HealthDataPresenterFactory.create(value, unit));
  return from.value === to.value ? String(to) : `${from.value}-${to}`;
};

/** "4 Mar 2025", "3 - 5 Mar 2025", "30 Dec 2024 - 2 Jan 2025": nothing is said twice. */
export const getDateRange = ({start, end}: ChartDomain) => {
  const whole = format(end, 'd MMM yyyy');
  const isSame = (pattern: string) => format(start, pattern) === format(end, pattern);
  if (isSame('d MMM yyyy')) {
    return whole;
  }
  const before = isSame('MMM yyyy') ? 'd' : isSame('yyyy') ? 'd MMM' : 'd MMM yyyy';
  return `${format(start, before)} - ${whole}`;
};
