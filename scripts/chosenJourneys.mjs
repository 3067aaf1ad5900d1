import {spawn} from 'node:child_process';
import {readdirSync} from 'node:fs';
import {join} from 'node:path';
import {PlainError, root} from './run.mjs';

/** The journeys of a folder whose file names hold one of the words; without words all. */
export const chosenJourneys = (folder, words) => {
  const files = readdirSync(join(root, folder)).filter(
    file => file.endsWith('.test.ts') && (!words.length || words.some(word => file.includes(word))),
  );
  if (files.length === 0) {
    throw new PlainError(`No journey's file name holds "${words.join('" or "')}".`);
  }
  return files.map(file => `${folder}/${file}`);
};

/** Runs them in this terminal, and ends as they do. */
export const runJourneys = paths => {
  const child = spawn('npx', ['tsx', '--test', '--test-reporter=spec', ...paths], {
    cwd: root,
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  child.on('close', code => process.exit(code ?? 1));
};
