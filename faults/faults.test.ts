import assert from 'node:assert/strict';
import {test} from 'node:test';
import {playFaults} from './run';

test('what was captured reaches the service once, whatever befalls the phone', async () => {
  const {stories} = await playFaults({seed: 7, faults: 40, phones: 3});
  assert.deepEqual(stories, []);
});
