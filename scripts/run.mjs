import {spawn} from 'node:child_process';
import {fileURLToPath} from 'node:url';
import {stripVTControlCharacters} from 'node:util';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** What went wrong in the user's words; everything else would be a fault of ours. */
export class PlainError extends Error {}

/** Runs a command; what it prints is kept and given back with its exit code. */
export const run = (command, args, {env, echo = false} = {}) =>
  new Promise(resolve => {
    let output = '';
    const child = spawn(command, args, {
      cwd: root,
      env: {...process.env, ...env},
      stdio: ['ignore', 'pipe', 'pipe'],
      shell: process.platform === 'win32',
    });
    const keep = text => {
      output += text;
      if (echo) {
        process.stdout.write(text);
      }
    };
    child.stdout.setEncoding('utf8').on('data', keep);
    child.stderr.setEncoding('utf8').on('data', keep);
    child.on('error', error => resolve({code: 1, output: `${command}: ${error.message}`}));
    child.on('close', code => resolve({code: code ?? 1, output: stripVTControlCharacters(output)}));
  });

/** Ends a command with one sentence when something is wrong that the user can mend. */
export const main = async command => {
  try {
    await command();
  } catch (error) {
    if (!(error instanceof PlainError) && error?.code !== 'ENOSPC') {
      throw error;
    }
    console.error(error.code === 'ENOSPC' ? 'The disk is full.' : error.message);
    process.exit(1);
  }
};
