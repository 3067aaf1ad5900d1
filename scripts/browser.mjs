import {accessSync, constants} from 'node:fs';
import {delimiter, join} from 'node:path';
import {PlainError, run} from './run.mjs';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

const usualPlaces = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  '/snap/bin/chromium',
  ...['PROGRAMFILES', 'PROGRAMFILES(X86)', 'LOCALAPPDATA']
    .filter(folder => process.env[folder])
    .map(folder => join(process.env[folder], 'Google/Chrome/Application/chrome.exe')),
];

const canRun = file => {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
};

/** The installed Chromium or Chrome: the CHROME setting, else on the path, else in a usual place. */
export const findBrowser = () => {
  if (process.env.CHROME) {
    return canRun(process.env.CHROME) ? process.env.CHROME : undefined;
  }
  const folders = (process.env.PATH ?? '').split(delimiter);
  const onPath = folders.flatMap(folder => names.map(name => join(folder, name)));
  return [...onPath, ...usualPlaces].find(canRun);
};

/** Makes sure that there is a browser; installs Debian's where this process may. */
export const installBrowser = async () => {
  if (findBrowser()) {
    return;
  }
  if (process.env.CHROME) {
    throw new PlainError(`The CHROME setting names no program: ${process.env.CHROME}`);
  }
  if (process.getuid?.() === 0 && (await run('apt-get', ['--version'])).code === 0) {
    console.error('Installing Chromium for the journeys, once...');
    await run('apt-get', ['update']);
    const packages = ['chromium', 'fonts-liberation'];
    await run('apt-get', ['install', '-y', '--no-install-recommends', ...packages], {
      DEBIAN_FRONTEND: 'noninteractive',
    });
  }
  if (!findBrowser()) {
    throw new PlainError(
      'The journeys need Chromium or Chrome: install it (Debian: apt-get install chromium), or name it in the CHROME setting.',
    );
  }
};
