import {buildPhones} from './build.mjs';
import {chosenJourneys, runJourneys} from './chosenJourneys.mjs';
import {installPackages} from './packages.mjs';
import {main} from './run.mjs';

/** `npm run phones -- sign-in`: what users do, in the real Android and iOS bundles. */
main(async () => {
  const paths = chosenJourneys('phones', process.argv.slice(2));
  await installPackages();
  await buildPhones();
  runJourneys(paths);
});
