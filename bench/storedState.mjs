import {mkdtempSync, rmSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import {findBrowser} from '../scripts/browser.mjs';
import {buildClient} from '../scripts/build.mjs';

const starts = 25;

/** Without the starts in which the machine was busy with something else. */
const usual = times => times.sort((a, b) => a - b)[times.length >> 2];

/** A browser as people have it: private windows, such as a journey's phones, store more slowly. */
const withOwnBrowser = async run => {
  const {chromium} = await import('playwright-core');
  const folder = mkdtempSync(join(tmpdir(), 'bench-'));
  const browser = await chromium.launchPersistentContext(folder, {executablePath: findBrowser()});
  try {
    return await run(await browser.newPage());
  } finally {
    await browser.close();
    rmSync(folder, {recursive: true, force: true});
  }
};

/**
 * What it costs to keep a large state: 2,000 pages, 5,000 answers and 3,000 messages, in the
 * browser's own database. `openClient` opens a phone on the client in a folder.
 */
export const measureStoredState = async openClient => {
  const client = await openClient(await buildClient({show: 'storedState'}));
  const address = client.page.url();
  return withOwnBrowser(async page => {
    const measure = async name => {
      await page.goto('about:blank');
      await page.goto(`${address}#${name}`);
      const result = page.getByRole('status').filter({hasText: /./});
      return Number(await result.textContent({timeout: 120_000}));
    };
    const saving = await measure('saving');
    const restoring = [];
    const parsing = [];
    for (let start = 0; start < starts; start += 1) {
      restoring.push(await measure('restoring'));
      parsing.push(await measure('parsing'));
    }
    return [
      {name: 'saving one answer / writing the whole state', ratio: saving, aim: 0.25},
      {
        name: 'a start waiting for the state, opening and fetching included / parsing it',
        ratio: usual(restoring) / usual(parsing),
        aim: 3,
      },
    ];
  });
};
