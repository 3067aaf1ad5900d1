/*
 * Holds `pathData` against paths that are whole and paths that are broken.
 */
import {pathData} from './pathData';

it.each([
  '',
  'M10 10L5 5',
  'M1 2.5 L-3,4e1 z',
  ' m1.5.5-3-4 5 6\nh1 2 v3 Z M 3 3',
  'M0,0 c1 2 3 4 5 6 1 2 3 4 5 6 s1 2 3 4 q1 2 3 4 t5 6',
  'M1 1a10 10 0 0 1 5 5 10 10 0 0150 50',
])('can be drawn: %j', path => expect(path).toMatch(pathData));

// The last one is about time: blanks that fitted two places would multiply the attempts.
it.each([
  'M10 10L',
  'M10 10L5',
  'M10 10 5',
  'M12',
  'M1.5',
  'L5 5',
  'M1,,2',
  'M1 1e',
  'M1 1z5 5',
  'M1 1a1 1 0 2 0 5 5',
  'M1 NaN',
  'undefined',
  `M10 60 C${'40 5 55 5 '.repeat(50)}x`,
])('is damaged: %j', path => expect(path).not.toMatch(pathData));
