import {mkdtempSync, rmSync} from 'node:fs';
import {open} from 'node:fs/promises';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import {buildClient} from '../scripts/build.mjs';

const MB = 1024 * 1024;
const filmSize = 500 * MB;
const mostGrowth = 50 * MB;

const makeFilm = async folder => {
  const path = join(folder, 'film.mp4');
  const file = await open(path, 'w');
  await file.truncate(filmSize);
  await file.close();
  return path;
};

/** Runs in the page: the same blocks, as many at once, with nothing around them. */
const putPlainly = async ({url, size, blockSize}) => {
  const block = new Blob([new Uint8Array(blockSize)]);
  const ids = Array.from({length: Math.ceil(size / blockSize)}, (_, index) =>
    btoa(String(index).padStart(6, '0')),
  );
  const waiting = [...ids];
  const start = performance.now();
  const sendInTurn = async () => {
    for (let id = waiting.shift(); id; id = waiting.shift()) {
      await fetch(`${url}&comp=block&blockid=${encodeURIComponent(id)}`, {
        method: 'PUT',
        body: block,
      });
    }
  };
  await Promise.all(Array.from({length: 8}, sendInTurn));
  const list = ids.map(id => `<Latest>${id}</Latest>`).join('');
  await fetch(`${url}&comp=blocklist`, {method: 'PUT', body: `<BlockList>${list}</BlockList>`});
  return performance.now() - start;
};

/** What the page's own code holds, and all that it keeps beside it. */
const memoryOf = async session => {
  const {metrics} = await session.send('Performance.getMetrics');
  return metrics.find(({name}) => name === 'JSHeapUsedSize').value;
};

/** From the first block to the last: what a film costs over the network alone. */
export const measureFilm = async openClient => {
  const {openMedia} = await import('../journeys/harness/openMedia.ts');
  const {signedInCaller} = await import('../service/testing/caller.ts');
  const folder = mkdtempSync(join(tmpdir(), 'bench-'));
  const phone = await openClient(await buildClient({appId: 'com.vorlan.react'}));
  const {page, context} = phone;
  await openMedia(phone, 'Ann Berger');
  const session = await context.newCDPSession(page);
  await session.send('Performance.enable');

  await phone.press('Add media');
  const choosing = page.waitForEvent('filechooser');
  await phone.press('Select Media');
  await (await choosing).setFiles(await makeFilm(folder));
  // The phone's own copy of the film comes first.
  await phone.text(/^Uploading pages/).waitFor({timeout: 300_000});
  const before = await memoryOf(session);
  let most = before;
  const start = Date.now();
  while ((await phone.text(/^Uploading pages/).count()) > 0) {
    most = Math.max(most, await memoryOf(session));
    await page.waitForTimeout(100);
  }
  const time = Date.now() - start;

  const ann = await signedInCaller(new URL(page.url()).origin, 11, 'highroof');
  const parameters = 'FileName=film.mp4&UploadContentType=1&ContentId=101';
  const {url} = (await ann(`/api/blobs/upload-params?${parameters}`)).json();
  const plainTime = await page.evaluate(putPlainly, {url, size: filmSize, blockSize: 2 * MB});
  rmSync(folder, {recursive: true});
  return [
    {name: 'film of 500 MB / plain uploads of its blocks', ratio: time / plainTime, aim: 1.1},
    {name: 'memory added by a film of 500 MB / 50 MB', ratio: (most - before) / mostGrowth, aim: 1},
  ];
};
