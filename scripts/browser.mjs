import {accessSync, constants} from 'node:fs';
import {delimiter, join} from 'node:path';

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

export const howToGetBrowser = process.env.CHROME
  ? `The CHROME setting names no program: ${process.env.CHROME}`
  : 'The journeys need Chromium or Chrome: install it (Debian: apt-get install chromium), or name it in the CHROME setting.';
