import type {Devices} from './control/devices';
import type {Switches} from './control/switches';
import type {Hub} from './hub/hub';
import type {Identity} from './identity/identity';
import type {World} from './world/world';

/** What the parts of the running service know of each other. */
export type Service = {
  /** "http://localhost:4800": also the start of every address that the service hands out. */
  address: string;
  world: World;
  identity: Identity;
  hub: Hub;
  devices: Devices;
  switches: Switches;
  setNetwork(isConnected: boolean): void;
};
