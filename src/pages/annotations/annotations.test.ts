import type {AnnotationLine, AnnotationPoint} from './annotationActions';
import {filterDrawingAnnotations} from './drawingAnnotationType';
import {hexToRgba} from './hexToRgba';
import {getArrowEnds} from './shapes/arrowEnds';
import {addPoint, toLines, toPagePoint} from './stroke';

it.each([
  ['#FB000E', 1, 'rgba(251,0,14,1)'],
  ['fb000e', 0.6, 'rgba(251,0,14,0.6)'],
  ['#F00', 1, undefined],
  ['#FB000E80', 1, undefined],
  ['red', 1, undefined],
])('%s at %s is %s', (hex, alpha, text) => {
  expect(hexToRgba(hex, alpha)).toBe(text);
});

it('keeps the marks that it can draw', () => {
  const types = [0, 1, 2, 3, 5, 6, 8, 9, 100, 107, 108, undefined];
  const kept = filterDrawingAnnotations(types.map(Type => ({Type})));
  expect(kept.map(({Type}) => Type)).toEqual([0, 3, 6, 8, 9, 100, 107]);
});

const at = (X: number, Y: number): AnnotationPoint => ({X, Y});

it('leaves out a mark that would end the app on Android', () => {
  const marks = [{Anchor: {X: 1}}, {Coordinates: [{Start: at(0, 0), End: at(1e39, 0)}]}];
  expect(filterDrawingAnnotations(marks.map(mark => ({Type: 0, ...mark})))).toEqual([]);
});

it.each<[string, AnnotationLine, AnnotationPoint, AnnotationPoint]>([
  ['right', {Start: at(0, 0), End: at(100, 0)}, at(70, 0), at(30, 0)],
  ['up', {Start: at(0, 100), End: at(0, 0)}, at(0, 30), at(0, 70)],
  ['slanted', {Start: at(0, 0), End: at(30, 40)}, at(12, 16), at(18, 24)],
  ['short', {Start: at(0, 0), End: at(10, 0)}, at(-20, 0), at(30, 0)],
  ['without a length', {Start: at(5, 5), End: at(5, 5)}, at(5, 35), at(5, -25)],
])('an arrow %s has its barbs in place', (_, line, head, tail) => {
  const ends = getArrowEnds(line, 10);
  expect([ends.head.X, ends.head.Y]).toEqual([expect.closeTo(head.X), expect.closeTo(head.Y)]);
  expect([ends.tail.X, ends.tail.Y]).toEqual([expect.closeTo(tail.X), expect.closeTo(tail.Y)]);
});

// A page of 4000 units, shown 400 points wide.
const area = {x: 10, y: 100, width: 400, height: 300};

it.each([
  ['on the page', {x: 110, y: 150}, at(1000, 500)],
  ['left of it and below', {x: 0, y: 900}, at(0, 3000)],
  ['right of it and above', {x: 999, y: 3}, at(4000, 0)],
])('a finger %s draws there or on the edge', (_, place, point) => {
  expect(toPagePoint(place, area, 4000)).toEqual(point);
});

it('makes a chain of lines out of a stroke, without the places where the finger stood still', () => {
  const points = [at(1, 1), at(1, 1), at(2, 1), at(2, 3), at(2, 3)].reduce(addPoint, []);
  expect(toLines(points)).toEqual([
    {Start: at(1, 1), End: at(2, 1)},
    {Start: at(2, 1), End: at(2, 3)},
  ]);
});
