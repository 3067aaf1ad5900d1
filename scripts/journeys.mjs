import {spawn} from 'node:child_process';
import {existsSync, readdirSync} from 'node:fs';
import {join} from 'node:path';
import {installBrowser} from './browser.mjs';
import {buildClient} from './build.mjs';
import {installPackages} from './packages.mjs';
import {main, PlainError, root} from './run.mjs';

/** `npm run journeys -- sign-in`: the journeys whose file names hold one of the words, else all. */
main(async () => {
  const words = process.argv.slice(2);
  const files = readdirSync(join(root, 'journeys')).filter(
    file => file.endsWith('.test.ts') && (!words.length || words.some(word => file.includes(word))),
  );
  if (files.length === 0) {
    throw new PlainError(`No journey's file name holds "${words.join('" or "')}".`);
  }
  await installPackages();
  await installBrowser();
  const client = process.env.CLIENT || 'build/web-com.vorlan.react';
  if (!existsSync(join(root, client, 'index.html'))) {
    await buildClient({appId: 'com.vorlan.react'});
  }
  const paths = files.map(file => `journeys/${file}`);
  const child = spawn('npx', ['tsx', '--test', '--test-reporter=spec', ...paths], {
    cwd: root,
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  child.on('close', code => process.exit(code ?? 1));
});
