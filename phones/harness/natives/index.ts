import type {Host, NativeModule} from '../host';
import {alerts} from './alerts';
import {calls} from './calls';
import {firebase} from './firebase';
import {health} from './health';
import {media} from './media';
import {motion} from './motion';
import {network} from './network';
import {permissions} from './permissions';
import {pictures} from './pictures';
import {pushes} from './pushes';
import {reactNative} from './reactNative';
import {storage} from './storage';
import {system} from './system';

/** A new library gets a file in this folder and its place here. */
const libraries = [
  reactNative,
  alerts,
  system,
  ...network,
  ...storage,
  permissions,
  health,
  pictures,
  pushes,
  media,
  ...calls,
  motion,
  firebase,
];

export const createNatives = (host: Host): Record<string, NativeModule> =>
  Object.assign({}, ...libraries.map(library => library(host)));
