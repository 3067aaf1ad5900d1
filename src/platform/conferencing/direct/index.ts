import type {ConferencingLibrary} from '../types';
import {DirectConnection} from './DirectConnection';
import {events} from './events';
import {createLocalTracks} from './LocalTrack';

/** Calls between browsers without a video bridge, through the official library's own calls. */
export const directCalls: ConferencingLibrary = {
  init: () => undefined,
  createLocalTracks,
  JitsiConnection: DirectConnection,
  events,
};
