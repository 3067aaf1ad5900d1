import * as fs from 'node:fs';
import {join} from 'node:path';
import {PlainError, root, run} from './run.mjs';

const packagesIn = file => {
  try {
    return JSON.parse(fs.readFileSync(join(root, file), 'utf8')).packages;
  } catch {
    return {};
  }
};

/** Compares versions, not dates: a checkout gives every file a new date. */
const isInstalled = () => {
  const installed = packagesIn('node_modules/.package-lock.json');
  return Object.entries(packagesIn('package-lock.json')).every(
    ([folder, {version, optional, peer}]) =>
      folder === '' ||
      installed[folder]?.version === version ||
      (!installed[folder] && (optional || peer)),
  );
};

/** Installs what package-lock.json names, if node_modules holds something else. */
export const installPackages = async () => {
  if (Number(process.versions.node.split('.')[0]) < 20) {
    throw new PlainError(`Node.js 20 or newer is needed; this is ${process.version}.`);
  }
  if (isInstalled()) {
    return;
  }
  const {bavail, bsize} = fs.statfsSync(root);
  const freeGigabytes = (bavail * bsize) / 1e9;
  if (freeGigabytes < 2) {
    throw new PlainError(
      `The packages need 2 GB of disk; only ${freeGigabytes.toFixed(1)} GB are free.`,
    );
  }
  console.error('Installing packages, once: about a minute...');
  const {code, output} = await run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error']);
  if (code !== 0) {
    const details = /^npm (?:ERR!|error) (?!code|errno|syscall|path|dest)(.+)/m;
    const reason = output.match(details)?.[1] ?? 'npm ci failed.';
    throw new PlainError(`The packages could not be installed. ${reason}`);
  }
};
