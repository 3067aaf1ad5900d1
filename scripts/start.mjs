import {buildClient, chosenEdition} from './build.mjs';
import {chosenPort, printAccounts, startLocalService} from './localService.mjs';
import {installPackages} from './packages.mjs';
import {main} from './run.mjs';

main(async () => {
  const appId = chosenEdition();
  const port = await chosenPort();
  await installPackages();
  const clientFolder = await buildClient({appId});
  const {address} = await startLocalService({port, clientFolder});
  console.log(`\nOpen ${address}`);
  await printAccounts();
  console.log('\nCtrl+C stops it.');
});
