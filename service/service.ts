import type {Phones} from './conferences/phones';
import type {Played} from './conferences/played';
import type {Recordings} from './conferences/recordings';
import type {RoomSocket} from './conferences/roomSocket';
import type {Rooms} from './conferences/rooms';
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
  /** Where browsers in a call find each other. */
  rooms: Rooms;
  roomSocket: RoomSocket;
  phones: Phones;
  played: Played;
  recordings: Recordings;
  devices: Devices;
  switches: Switches;
  setNetwork(isConnected: boolean): void;
};
