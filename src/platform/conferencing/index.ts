/*
 * Loads the library for calls on phones and gives all callers the same promise while it is pending
 * or fulfilled. The official library comes first, direct calls only where the build's environment
 * asks for them, and either is wrapped so that the camera is remembered.
 */
import {DOMImplementation} from '@xmldom/xmldom';
import {loadOfficialLibrary, replaceCamera} from './official';
import {prepareRuntime, withDocument} from './phone/prepareRuntime';
import {rememberCamera} from './sentCamera';
import type {Conferencing, ConferencingLibrary} from './types';

let library: Promise<ConferencingLibrary> | undefined;

const loadLibrary = async () => {
  // Comes before the imports below, which may look for browser globals as they load.
  prepareRuntime();
  const {Strophe} = await import('strophe.js');
  if (Strophe) {
    // It would ask the page's `document` for one.
    Strophe._xmlGenerator = new DOMImplementation().createDocument('jabber:client', 'strophe');
  }
  const official = await withDocument(loadOfficialLibrary);
  if (official) {
    return rememberCamera(official);
  }
  // Phones that are played on a developer's machine find each other as browsers do there.
  if (process.env.EXPO_PUBLIC_DIRECT_CALLS) {
    return rememberCamera((await import('./direct')).directCalls);
  }
  throw new Error('This build has no library for calls.');
};

const load = () => {
  library ??= loadLibrary();
  // A failed load is forgotten, so the next call tries again. Callers still see the failure, as
  // they hold the original promise.
  library.catch(() => {
    library = undefined;
  });
  return library;
};

export const conferencing: Conferencing = {
  load,
  switchCamera: async (track, change) => replaceCamera(await load(), track, change),
  playSounds: () => undefined,
};
