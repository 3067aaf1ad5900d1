import assert from 'node:assert/strict';
import {execFile} from 'node:child_process';
import {test} from 'node:test';
import {promisify} from 'node:util';
import {bundlePath} from './harness/app';

const compilers: Partial<Record<NodeJS.Platform, string>> = {
  darwin: 'osx-bin/hermesc',
  linux: 'linux64-bin/hermesc',
  win32: 'win64-bin/hermesc.exe',
};

/** The other journeys run in Node's engine, which knows more of the language than a phone's. */
test("the phones' own engine can read the app", async () => {
  const compiler = `node_modules/hermes-compiler/hermesc/${compilers[process.platform]}`;
  const options = ['-O0', '-w', '-emit-binary', '-out', 'build/phones/app.hbc'];
  await assert.doesNotReject(promisify(execFile)(compiler, [...options, bundlePath('android')]));
});
