import {MeasureUnit} from '../healthCodes';
import {findCurrentData, formatDataRange, getDateRange, keepInSight, thinPoints} from './chartData';

const pointsAt = (...times: number[]) => times.map(x => ({x, y: x}));
const many = pointsAt(...Array.from({length: 10_000}, (_, index) => index * 10));

it('finds what lies in a stretch of time, its bounds included', () => {
  const points = pointsAt(1, 2, 3, 5, 8);
  expect(findCurrentData(points, {start: 2, end: 5})).toEqual(pointsAt(2, 3, 5));
  expect(findCurrentData(points, {start: 6, end: 7})).toEqual([]);
});

it('draws few points of many, one beyond each edge, and the latest of all', () => {
  expect(thinPoints(pointsAt(1, 2, 3, 5, 8), {start: 2, end: 3})).toEqual(pointsAt(1, 2, 3, 5));
  const {x: latest} = many[many.length - 1];
  const thinned = thinPoints(many, {start: 50_000, end: latest + 1});
  expect(thinned.length).toBeLessThanOrEqual(52);
  expect(thinned[0].x).toBeLessThan(50_000);
  expect(thinned.at(-1)?.x).toBe(latest);
});

it('draws the same points while the user pans and older ones are put before them', () => {
  const inMiddle = (points: typeof many, start: number) =>
    thinPoints(points, {start, end: start + 20_000})
      .map(({x}) => x)
      .filter(x => x > 52_000 && x < 68_000);
  const before = inMiddle(many, 50_000);
  expect(inMiddle(many, 51_230)).toEqual(before);
  expect(inMiddle([...pointsAt(-30, -20, -10), ...many], 50_000)).toEqual(before);
});

it('lets the user pan into the past as long as more can come, and never into the future', () => {
  const points = pointsAt(100, 200);
  expect(keepInSight({start: 250, end: 300}, points, false)).toEqual({start: 200, end: 250});
  expect(keepInSight({start: 10, end: 60}, points, false)).toEqual({start: 10, end: 60});
  expect(keepInSight({start: 10, end: 60}, points, true)).toEqual({start: 50, end: 100});
});

it.each([
  [[120, 80, 100], MeasureUnit.MillimetersOfMercury, '80-120 mmHg'],
  [[36.601, 36.604], MeasureUnit.DegreesCelsius, '36.6°C'],
  [[5.5, 6], MeasureUnit.Foot, `5'6"-6'`],
  [[], MeasureUnit.Foot, undefined],
])('the values %j in unit %d read "%s"', (values, unit, text) => {
  expect(formatDataRange(pointsAt(...values), unit)).toBe(text);
});

it.each([
  [[2024, 11, 30], [2025, 0, 2], '30 Dec 2024 - 2 Jan 2025'],
  [[2025, 1, 27], [2025, 2, 2], '27 Feb - 2 Mar 2025'],
  [[2025, 2, 3], [2025, 2, 5], '3 - 5 Mar 2025'],
  [[2025, 2, 4], [2025, 2, 4], '4 Mar 2025'],
])('from %j to %j reads "%s"', (start, end, text) => {
  const at = ([year, month, day]: number[]) => new Date(year, month, day, 12).getTime();
  expect(getDateRange({start: at(start), end: at(end)})).toBe(text);
});
