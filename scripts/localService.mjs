import {once} from 'node:events';
import {createServer} from 'node:net';
import {PlainError} from './run.mjs';

/** The PORT setting; a port that is taken is refused at once, before anybody waits for a build. */
export const chosenPort = async () => {
  const port = Number(process.env.PORT || 4800);
  if (!Number.isInteger(port) || port < 1 || port > 65535) {
    throw new PlainError(`PORT "${process.env.PORT}" is no port. Use a number from 1024 to 65535.`);
  }
  await checkThatFree(port);
  return port;
};

export const checkThatFree = async port => {
  const probe = createServer().listen(port, '127.0.0.1');
  await once(probe, 'listening');
  probe.close();
};

let isTypeScriptRead = false;

/** From here on this process can import TypeScript files. Needs the installed packages. */
export const readTypeScript = async () => {
  if (!isTypeScriptRead) {
    isTypeScriptRead = true;
    (await import('tsx/esm/api')).register();
  }
};

/** Starts the local service in this process. */
export const startLocalService = async options => {
  await readTypeScript();
  const {startService} = await import('../service/main.ts');
  return startService(options);
};

export const printAccounts = async () => {
  const {createAccounts} = await import('../service/world/accounts.ts');
  const {createTenants} = await import('../service/world/tenants.ts');
  const tenants = new Map(createTenants('').map(({id, name}) => [id, name]));
  console.log('\nSign in as');
  for (const {name, memberships, isDeleted} of createAccounts()) {
    if (!isDeleted && memberships.length > 0) {
      const [first, second, ...more] = memberships.map(({tenantId}) => tenants.get(tenantId));
      const places = [first, second, more.length > 0 && `${more.length} more`].filter(Boolean);
      console.log(`  ${name}: ${places.join(', ')}`);
    }
  }
};
