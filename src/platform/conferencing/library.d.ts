// The official library isn't on npm: only builds that are given its archive have it. The bundler puts
// empty modules in its place elsewhere.

declare module 'lib-jitsi-meet/dist/esm/JitsiMeetJS.js' {
  import type {ConferencingLibrary} from '@/platform/conferencing/types';

  const library:
    | (ConferencingLibrary & {setLogLevel(level: unknown): void; logLevels: {ERROR: unknown}})
    | Record<string, never>;
  export default library;
}

declare module 'lib-jitsi-meet/dist/esm/JitsiConference.js' {
  const conference: {resourceCreator: () => string};
  export default conference;
}

declare module 'strophe.js' {
  /** The document that makes its elements. */
  export const Strophe: {_xmlGenerator: unknown} | undefined;
}
