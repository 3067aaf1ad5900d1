import {mkdtempSync, rmSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import {findBrowser} from '../scripts/browser.mjs';
import {buildClient} from '../scripts/build.mjs';
import {median} from './tools/measures.mjs';

const starts = 25;
const queueStarts = 5;

/** Without the starts in which the machine was busy with something else. */
const usual = times => times.sort((a, b) => a - b)[times.length >> 2];

/**
 * Runs the measures of StoredState.tsx in a browser as people have it: private windows, such as a
 * journey's phones, store more slowly. `openClient` opens a phone on the client in a folder.
 */
const withOwnBrowser = async (openClient, run) => {
  const {chromium} = await import('playwright-core');
  const client = await openClient(await buildClient({show: 'storedState'}));
  const address = client.page.url();
  const folder = mkdtempSync(join(tmpdir(), 'bench-'));
  const browser = await chromium.launchPersistentContext(folder, {executablePath: findBrowser()});
  try {
    const page = await browser.newPage();
    return await run(async name => {
      await page.goto('about:blank');
      await page.goto(`${address}#${name}`);
      const result = page.getByRole('status').filter({hasText: /./});
      return Number(await result.textContent({timeout: 120_000}));
    });
  } finally {
    await browser.close();
    rmSync(folder, {recursive: true, force: true});
  }
};

/**
 * What it costs to keep a large state: 2,000 pages, 5,000 answers and 3,000 messages, in the
 * browser's own database.
 */
export const measureStoredState = openClient =>
  withOwnBrowser(openClient, async measure => {
    const saving = await measure('saving');
    const restoring = [];
    const parsing = [];
    for (let start = 0; start < starts; start += 1) {
      restoring.push(await measure('restoring'));
      parsing.push(await measure('parsing'));
    }
    return [
      {name: 'saving one answer / writing the whole state', ratio: saving, aim: 0.35},
      {
        name: 'a start waiting for the state, opening and fetching included / parsing it',
        ratio: usual(restoring) / usual(parsing),
        aim: 6,
      },
    ];
  });

/** Another photo and another answer among many that wait for the network, beside few. */
export const measureQueues = openClient =>
  withOwnBrowser(openClient, async measure => {
    const rows = [];
    for (const kind of ['page', 'answer']) {
      const ratios = [];
      for (let start = 0; start < queueStarts; start += 1) {
        ratios.push((await measure(`${kind}-1000`)) / (await measure(`${kind}-10`)));
      }
      const name = `a new ${kind} until it is safe on the disk: 1,000 wait / 10`;
      rows.push({name, ratio: median(ratios), aim: 2});
    }
    return rows;
  });
