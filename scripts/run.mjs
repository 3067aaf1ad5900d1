import {spawn} from 'node:child_process';
import {fileURLToPath} from 'node:url';
import * as util from 'node:util';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** Something that the user can mend, said in one sentence. */
export class PlainError extends Error {}

/** Runs a command to its end; gives back its exit code and all that it printed. */
export const run = (command, args, env = {}) =>
  new Promise(resolve => {
    const pieces = [];
    const child = spawn(command, args, {
      cwd: root,
      env: {...process.env, ...env},
      stdio: ['ignore', 'pipe', 'pipe'],
      shell: process.platform === 'win32',
    });
    child.stdout.on('data', piece => pieces.push(piece));
    child.stderr.on('data', piece => pieces.push(piece));
    child.on('error', error => resolve({code: 1, output: `${command}: ${error.message}`}));
    child.on('close', code => {
      const output = util.stripVTControlCharacters(Buffer.concat(pieces).toString());
      resolve({code: code ?? 1, output});
    });
  });

const sentences = {
  ENOSPC: () => 'The disk is full.',
  EADDRINUSE: ({port}) => `Port ${port} is taken. Choose another one, like PORT=4900 npm start`,
  EACCES: ({port, path}) => `No permission for ${port ? `port ${port}` : path}.`,
};

/** Runs a whole command. What the user can mend ends it in one sentence, without a stack trace. */
export const main = async command => {
  try {
    await command();
  } catch (error) {
    const sentence = error instanceof PlainError ? error.message : sentences[error?.code]?.(error);
    if (!sentence) {
      throw error;
    }
    console.error(sentence);
    process.exit(1);
  }
};
