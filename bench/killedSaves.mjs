import {spawn} from 'node:child_process';
import {mkdtempSync, rmSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import {findBrowser} from '../scripts/browser.mjs';
import {buildClient} from '../scripts/build.mjs';

const kills = 20;

const startBrowser = async folder => {
  const flags = ['--headless', '--no-first-run', '--remote-debugging-port=0'];
  if (process.getuid?.() === 0) {
    flags.push('--no-sandbox');
  }
  const browser = spawn(findBrowser(), [...flags, `--user-data-dir=${folder}`, 'about:blank']);
  const address = await new Promise((resolve, reject) => {
    browser.on('exit', () => reject(new Error('The browser did not start')));
    browser.stderr.on('data', line => {
      const [, found] = String(line).match(/listening on (ws:\S+)/) ?? [];
      if (found) {
        resolve(found);
      }
    });
  });
  return {browser, address};
};

/**
 * The browser dies again and again while the state is saved. Each start must find it as it was
 * after one action, and no older than what was said to be saved.
 */
export const countHalfSaves = async openClient => {
  const {chromium} = await import('playwright-core');
  const client = await openClient(await buildClient({show: 'storedState'}));
  const page = `${client.page.url()}#rewriting`;
  const folder = mkdtempSync(join(tmpdir(), 'bench-'));
  let saved = 0;
  let wrong = 0;
  for (let start = 0; start <= kills; start += 1) {
    const {browser, address} = await startBrowser(folder);
    const connection = await chromium.connectOverCDP(address);
    const tab = await connection.contexts()[0].newPage();
    await tab.goto(page);
    const status = tab.getByRole('status').filter({hasText: /./});
    const found = await status.textContent({timeout: 60_000});
    if (!(Number(found) >= saved)) {
      wrong += 1;
      console.error(`After action ${saved} was saved, a start found: ${found}`);
    }
    await tab.waitForTimeout(Math.random() * 1000);
    saved = Number(await status.textContent()) || 0;
    const isDead = new Promise(resolve => browser.on('exit', resolve));
    browser.kill('SIGKILL');
    await isDead;
  }
  rmSync(folder, {recursive: true, force: true, maxRetries: 5});
  return [{name: `half or lost saves / ${kills} kills`, ratio: wrong / kills, aim: 0}];
};
