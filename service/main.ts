import {createServer, type Server} from 'node:http';
import type {AddressInfo} from 'node:net';
import {resolve} from 'node:path';
import {pathToFileURL} from 'node:url';
import {parseArgs} from 'node:util';
import {createPhones} from './conferences/phones';
import {createPlayed} from './conferences/played';
import {createRecordings} from './conferences/recordings';
import {createRoomSocket} from './conferences/roomSocket';
import {createRooms} from './conferences/rooms';
import {createDevices} from './control/devices';
import {createSwitches} from './control/switches';
import {createFront} from './front';
import {createHub} from './hub/hub';
import {createIdentity} from './identity/identity';
import {createRest} from './rest/rest';
import type {Service} from './service';
import {createWorld} from './world/world';

const ownMachine = '127.0.0.1';

/** Takes the port, or says in one sentence why it can't; gives back the port that it got. */
const listen = async (server: Server, port: number) => {
  if (!Number.isInteger(port) || port < 0 || port > 65535) {
    throw new Error('The port has to be a number from 0 to 65535.');
  }
  await new Promise<void>((listening, failed) => {
    server.once('error', (error: NodeJS.ErrnoException) => {
      const isTaken = error.code === 'EADDRINUSE';
      const message = `Port ${port} is taken. Stop what uses it, or choose another one.`;
      failed(isTaken ? new Error(message) : error);
    });
    server.listen(port, ownMachine, listening);
  });
  return (server.address() as AddressInfo).port;
};

/** Puts the parts together; every address that the service hands out begins with its own. */
const assemble = async (port: number, clientFolder?: string) => {
  const address = `http://localhost:${port}`;
  const self = () => service;
  const [identity, rest] = await Promise.all([
    createIdentity(self, address, port),
    createRest(self),
  ]);
  const service: Service = {
    address,
    world: createWorld(address),
    identity,
    hub: createHub(self),
    rooms: createRooms(self),
    roomSocket: createRoomSocket(self),
    phones: createPhones(self),
    played: createPlayed(self),
    recordings: createRecordings(self),
    devices: createDevices(),
    switches: createSwitches(address),
    setNetwork: isConnected => {
      service.switches.isConnected = isConnected;
      if (!isConnected) {
        front.cut();
        service.hub.drop();
        service.roomSocket.drop();
      }
      service.devices.send('network', {isConnected});
    },
  };
  const doors = {rest: rest.routing, identity: identity.answer};
  const front = createFront(service, doors, clientFolder && resolve(clientFolder));
  return {service, front, rest};
};

/** Starts the service on this machine alone; port 0 takes any free one. */
export const startService = async ({port, clientFolder}: {port: number; clientFolder?: string}) => {
  // A busy machine would close a connection just as somebody uses it again.
  const server = createServer({keepAliveTimeout: 0});
  const running = listen(server, port).then(taken => assemble(taken, clientFolder));
  // Requests that come while the parts are put together wait for them.
  server.on('request', async (...call) => (await running).front.answer(...call));
  server.on('upgrade', async (...call) => (await running).front.upgrade(...call));

  const {service, rest} = await running;
  return {
    address: service.address,
    /** What the service holds at this moment. */
    getWorld: () => service.world,
    close: async () => {
      service.hub.drop();
      service.roomSocket.drop();
      const closed = new Promise(done => server.close(done));
      server.closeAllConnections();
      await Promise.all([closed, rest.close()]);
    },
  };
};

const runAsCommand = async () => {
  const {values} = parseArgs({
    options: {port: {type: 'string', default: '4800'}, client: {type: 'string'}},
  });
  const {address} = await startService({port: Number(values.port), clientFolder: values.client});
  console.log(`The service runs at ${address}, its controls at ${address}/control`);
};

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) {
  runAsCommand().catch(error => {
    console.error((error as Error).message);
    process.exit(1);
  });
}
