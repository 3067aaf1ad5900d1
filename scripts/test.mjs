/*
 * Runs the checks and tests as commands and sums them up in one exit code. Packages and the
 * browser are installed first; then the two builds run beside the quick steps, the faults beside
 * the phone journeys, and the browser journeys come last. Test counts are read from the printed
 * output, and steps and builds add to one shared total. Journeys run only when the build they need
 * has succeeded.
 */
import {readdirSync} from 'node:fs';
import {join} from 'node:path';
import {installBrowser} from './browser.mjs';
import {buildClient, buildPhones} from './build.mjs';
import {installPackages} from './packages.mjs';
import {main, PlainError, root, run} from './run.mjs';

const testFiles = (folder, options) =>
  readdirSync(join(root, folder), options)
    .filter(file => file.endsWith('.test.ts'))
    .map(file => `${folder}/${file}`);
const nodeTests = files => ['npx', 'tsx', '--test', '--test-reporter=spec', ...files];

const besideEachOther = [
  {name: 'Types', command: ['npx', 'tsc', '--noEmit']},
  {name: 'Lint and format', command: ['npm', 'run', 'lint']},
  {name: 'Import rules', command: ['npm', 'run', 'rules']},
  {
    name: 'Unit tests',
    command: ['npx', 'jest', '--silent', '--testTimeout=120000'],
    hasTests: true,
  },
  {
    name: 'Service tests',
    command: nodeTests(testFiles('service', {recursive: true})),
    hasTests: true,
  },
];
// These press and wait as users do, so they get the processor to themselves.
const faults = {name: 'A few faults', command: nodeTests(testFiles('faults')), hasTests: true};
const journeys = {name: 'Journeys', command: nodeTests(testFiles('journeys')), hasTests: true};
const phoneJourneys = {
  name: 'Journeys on phones',
  command: nodeTests(testFiles('phones')),
  hasTests: true,
};

const countOf = (output, pattern) => Number(output.match(pattern)?.[1] ?? 0);
/**
 * Reads the summary of either runner. Jest's "Tests: 1 failed, 12 passed, 13 total" gives 12,
 * since the lazy part goes past numbers that "passed" doesn't follow; Node's "ℹ pass 12" gives 12
 * as well.
 */
const passedTests = /(?:^Tests:.*?|^ℹ pass )(\d+)(?: passed|$)/m;
const failedTests = /(?:^Tests:.*?|^ℹ fail )(\d+)(?: failed|$)/m;
const saysOnlyThatItPassed = /^\s*(✔|PASS |ℹ (?!fail))/;

/** Jest tells every failure a second time at its end; Node tells only there why a test failed. */
const repeatedFailures = /^Summary of all failing tests$/m;

const total = {passed: 0, failed: 0};

/** Runs one step and prints its line; what it had to say only follows if it failed. */
const take = async ({name, command: [program, ...args], hasTests}) => {
  const start = Date.now();
  const {code, output} = await run(program, args, {CI: '1', EXPO_NO_TELEMETRY: '1'});
  const failed = hasTests ? countOf(output, failedTests) : 0;
  const passed = hasTests ? countOf(output, passedTests) : Number(code === 0);
  // Exit code 0 alone is not enough: a runner that printed no summary leaves both counts at 0, and
  // a step without a passed test is no good one.
  const isGood = code === 0 && failed === 0 && passed > 0;
  total.passed += passed;
  // A step that goes wrong without a counted failure adds one: exit code 1 with 12 passed and 0
  // failed makes 12 and 1.
  total.failed += failed || Number(!isGood);
  const tests = hasTests ? `, ${passed} of ${passed + failed} tests` : '';
  const seconds = Math.round((Date.now() - start) / 1000);
  console.log(`${isGood ? '✔' : '✖'} ${name} (${seconds} s${tests})`);
  if (!isGood) {
    const [once] = output.split(repeatedFailures);
    const lines = once.split('\n').filter(line => !saysOnlyThatItPassed.test(line));
    console.log(`${lines.join('\n').trim()}\n`);
  }
};

/** Builds what journeys need; without it they count as failed. */
const build = async (name, make) => {
  const start = Date.now();
  try {
    await make();
    total.passed += 1;
    console.log(`✔ ${name} (${Math.round((Date.now() - start) / 1000)} s)`);
    return true;
  } catch (error) {
    // Only a PlainError counts as a failed build. Anything else is thrown on and rejects the
    // Promise.all that waits for it.
    if (!(error instanceof PlainError)) {
      throw error;
    }
    total.failed += 1;
    console.log(`✖ ${error.message}\n`);
    return false;
  }
};

main(async () => {
  await installPackages();
  await installBrowser();
  const [hasClient, hasPhones] = await Promise.all([
    build('Browser client', () => buildClient({appId: 'com.vorlan.react'})),
    build('Android and iOS bundles', buildPhones),
    ...besideEachOther.map(take),
  ]);
  await Promise.all([take(faults), hasPhones && take(phoneJourneys)]);
  if (hasClient) {
    await take(journeys);
  }
  console.log(`\n${total.passed} passed, ${total.failed} failed`);
  process.exit(total.failed > 0 ? 1 : 0);
});
