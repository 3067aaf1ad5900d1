/*
 * Pins down that parts compare as numbers (10 beats 9) and that a fourth one is ignored.
 */
import {isNewer} from './version';

it.each([
  ['3.10.0', '3.9.9', true],
  ['3.4.0', '3.4.0', false],
  ['3.4', '3.4.0', false],
  ['3.4.0.9', '3.4.0.1', false],
  ['3.3.9', '3.4.0', false],
  ['', '3.4.0', false],
])('%j offered over %j is newer: %j', (offered, installed, expected) => {
  expect(isNewer(offered, installed)).toBe(expected);
});
