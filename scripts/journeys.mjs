import {existsSync} from 'node:fs';
import {join} from 'node:path';
import {installBrowser} from './browser.mjs';
import {buildClient} from './build.mjs';
import {chosenJourneys, runJourneys} from './chosenJourneys.mjs';
import {installPackages} from './packages.mjs';
import {main, root} from './run.mjs';

/** `npm run journeys -- sign-in`: what users do, in a real browser. */
main(async () => {
  const paths = chosenJourneys('journeys', process.argv.slice(2));
  await installPackages();
  await installBrowser();
  const client = process.env.CLIENT || 'build/web-com.vorlan.react';
  if (!existsSync(join(root, client, 'index.html'))) {
    await buildClient({appId: 'com.vorlan.react'});
  }
  runJourneys(paths);
});
