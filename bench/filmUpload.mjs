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

/** Runs in the page: puts the film where the client keeps its own copy, the browser's file system. */
const keepFilm = async input => {
  const folder = await navigator.storage.getDirectory();
  const file = await folder.getFileHandle('plain.mp4', {create: true});
  const out = await file.createWritable();
  await out.write(input.files[0]);
  await out.close();
};

/** Runs in the page: the same blocks of such a file, as many at once, with nothing around them. */
const putPlainly = async ({url, blockSize}) => {
  const folder = await navigator.storage.getDirectory();
  const film = await (await folder.getFileHandle('plain.mp4')).getFile();
  const ids = Array.from({length: Math.ceil(film.size / blockSize)}, (_, index) =>
    btoa(String(index).padStart(6, '0')),
  );
  let next = 0;
  const start = performance.now();
  const sendInTurn = async () => {
    while (next < ids.length) {
      const index = next;
      next += 1;
      await fetch(`${url}&comp=block&blockid=${encodeURIComponent(ids[index])}`, {
        method: 'PUT',
        body: film.slice(index * blockSize, (index + 1) * blockSize),
      });
    }
  };
  await Promise.all(Array.from({length: 4}, sendInTurn));
  const list = ids.map(id => `<Latest>${id}</Latest>`).join('');
  await fetch(`${url}&comp=blocklist`, {method: 'PUT', body: `<BlockList>${list}</BlockList>`});
  return performance.now() - start;
};

/** What the page's own code holds, and all that it keeps beside it. */
const memoryOf = async session => {
  // The bytes of a file lie beside the heap.
  const {usedSize, backingStorageSize} = await session.send('Runtime.getHeapUsage');
  return usedSize + backingStorageSize;
};

/** Runs in the page: from the question where the film may go to its last block's place in it. */
const readUploadTime = () => {
  const calls = performance
    .getEntriesByType('resource')
    .filter(({name}) => /upload-params|comp=block/.test(name));
  return (
    Math.max(...calls.map(({responseEnd}) => responseEnd)) -
    Math.min(...calls.map(({startTime}) => startTime))
  );
};

/** What the client makes of a film, against what the network alone takes for it. */
export const measureFilm = async openClient => {
  const {openMedia} = await import('../journeys/harness/openMedia.ts');
  const {signedInCaller} = await import('../service/testing/caller.ts');
  const folder = mkdtempSync(join(tmpdir(), 'bench-'));
  const film = await makeFilm(folder);
  const phone = await openClient(await buildClient({appId: 'com.vorlan.react'}));
  const {page, context} = phone;
  await openMedia(phone, 'Ann Berger');

  const ann = await signedInCaller(new URL(page.url()).origin, 11, 'highroof');
  const plainPage = await context.newPage();
  await plainPage.goto('/control');
  await plainPage.setContent('<input type="file">');
  const input = plainPage.locator('input');
  await input.setInputFiles(film);
  await input.evaluate(keepFilm);
  const timePlain = async () => {
    const parameters = 'FileName=film.mp4&UploadContentType=1&ContentId=101';
    const {url} = (await ann(`/api/blobs/upload-params?${parameters}`)).json();
    return plainPage.evaluate(putPlainly, {url, blockSize: 2 * MB});
  };

  // Before and after: the machine and the service are not the same all the time.
  const plainBefore = await timePlain();
  const session = await context.newCDPSession(page);
  await page.bringToFront();
  await page.evaluate(() => performance.setResourceTimingBufferSize(10_000));
  await phone.press('Add media');
  const choosing = page.waitForEvent('filechooser');
  await phone.press('Select Media');
  await (await choosing).setFiles(film);
  // The phone's own copy of the film comes first.
  await page.waitForRequest(/upload-params/, {timeout: 300_000});
  const before = await memoryOf(session);
  let most = before;
  while ((await phone.text('Files uploaded successfully').count()) === 0) {
    most = Math.max(most, await memoryOf(session));
    await page.waitForTimeout(500);
  }
  const time = await page.evaluate(readUploadTime);
  const plainTime = (plainBefore + (await timePlain())) / 2;
  rmSync(folder, {recursive: true});
  return [
    {name: 'film of 500 MB / plain uploads of its blocks', ratio: time / plainTime, aim: 1.2},
    {name: 'memory added by a film of 500 MB / 50 MB', ratio: (most - before) / mostGrowth, aim: 1},
  ];
};
