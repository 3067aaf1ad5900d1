import {readTypeScript} from './localService.mjs';
import {installPackages} from './packages.mjs';
import {main} from './run.mjs';

main(async () => {
  await installPackages();
  await readTypeScript();
  await (await import('../faults/main.ts')).main();
});
