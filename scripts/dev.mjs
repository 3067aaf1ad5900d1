import {spawn} from 'node:child_process';
import {createInterface} from 'node:readline';
import {chosenEdition} from './build.mjs';
import {checkThatFree, chosenPort, printAccounts, startLocalService} from './localService.mjs';
import {installPackages} from './packages.mjs';
import {copyPdfWorker} from './pdfWorker.mjs';
import {main, root} from './run.mjs';

const expo = 'node_modules/expo/bin/cli';

/** `npm run dev`: the client with fast refresh; `npm run catalogue` shows every shared control. */
main(async () => {
  const show = process.argv[2] ?? '';
  const appId = chosenEdition();
  const port = await chosenPort();
  await checkThatFree(port + 1);
  await installPackages();
  copyPdfWorker();
  const service = await startLocalService({port: port + 1});
  const bundler = spawn('node', [expo, 'start', '--localhost', '--port', String(port)], {
    cwd: root,
    env: {
      ...process.env,
      APP_ID: appId,
      EXPO_PUBLIC_SHOW: show,
      EXPO_PUBLIC_SERVICE_ADDRESS: service.address,
      EXPO_NO_TELEMETRY: '1',
      EXPO_OFFLINE: '1',
    },
    // Without a terminal of its own the bundler prints no menu, only what happens.
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  bundler.on('close', code => process.exit(code ?? 0));
  for (const signal of ['SIGINT', 'SIGTERM']) {
    process.on(signal, () => bundler.kill());
  }
  const lines = createInterface({input: bundler.stdout});
  for await (const line of lines) {
    if (line.startsWith('Logs for your project')) {
      console.log(`\nOpen http://localhost:${port}`);
      await (show || printAccounts());
      console.log();
      break;
    }
  }
  bundler.stdout.pipe(process.stdout);
});
