import {readdirSync} from 'node:fs';
import {join} from 'node:path';
import {findBrowser, installBrowser} from './browser.mjs';
import {readTypeScript, startLocalService} from './localService.mjs';
import {installPackages} from './packages.mjs';
import {main, root} from './run.mjs';

/** Runs the measures of bench/, or of the files that are named. A missed aim ends it with an error. */
main(async () => {
  const words = process.argv.slice(2);
  const files = readdirSync(join(root, 'bench')).filter(
    file => file.endsWith('.mjs') && (!words.length || words.some(word => file.includes(word))),
  );
  await installPackages();
  await installBrowser();
  await readTypeScript();
  const {chromium} = await import('playwright-core');
  const browser = await chromium.launch({
    executablePath: findBrowser(),
    args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'],
  });
  const services = new Map();

  /** A phone, as in the journeys, on the client that was built in a folder. */
  const openClient = async clientFolder => {
    if (!services.has(clientFolder)) {
      services.set(clientFolder, startLocalService({port: 0, clientFolder}));
    }
    const {address} = await services.get(clientFolder);
    const {openPhone} = await import('../journeys/harness/phone.ts');
    const phone = await openPhone(browser, address);
    await phone.page.goto('/');
    return phone;
  };

  let hasMissed = false;
  for (const file of files) {
    for (const measure of Object.values(await import(`../bench/${file}`))) {
      for (const {name, ratio, aim} of await measure(openClient)) {
        // What can't be measured hasn't met its aim.
        const isMet = ratio <= aim;
        hasMissed ||= !isMet;
        console.log([isMet ? '✔' : '✖', name, ratio.toFixed(2), aim].join('\t'));
      }
    }
  }
  await browser.close();
  process.exit(hasMissed ? 1 : 0);
});
