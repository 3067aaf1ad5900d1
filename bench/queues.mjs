import {createRequire} from 'node:module';
import {join} from 'node:path';
import {root} from '../scripts/run.mjs';

/** Another page and another answer in a queue that holds much, beside one that holds little. */
export const measureQueues = async () => {
  const {bundleForNode} = await import('../faults/phone/bundle.ts');
  const file = await bundleForNode('bench/timeAdding.ts');
  const {timeAdding} = createRequire(join(root, 'package.json'))(file);
  const kinds = ['page', 'answer'];
  // Code that has just been loaded is slow, and would make the first measure the longest.
  for (const kind of kinds) {
    timeAdding(kind, 10);
  }
  return kinds.map(kind => ({
    name: `a ${kind} for a queue of 1000 / of 10`,
    ratio: timeAdding(kind, 1000) / timeAdding(kind, 10),
    aim: 1.5,
  }));
};
