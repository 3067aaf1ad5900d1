import {call, put, select} from 'typed-redux-saga';
import {jitsiLibInitialized, jitsiSetConfig, setDomain} from '@/core/actions/conferenceActions';
import type {DefaultJitsiConfig} from '@/core/records/call';
import {
  connectionSelector,
  defaultJitsiConfigSelector,
  jitsiLibConfigSelector,
} from '@/core/selectors/conferenceSelectors';
import {conferencing} from '@/platform/conferencing';
import {WatchRTCControl} from './WatchRTCControl';

type Config = {watchRTCConfigParams?: {rtcApiKey?: string}};

/** Also with the stored configuration, when the service hasn't answered since the start. */
export function* takeBridgeConfig(config: DefaultJitsiConfig) {
  yield* put(setDomain(config.hosts.domain));
  yield* put(jitsiSetConfig(config));
}

/** The library for calls, set up as the service wants it. */
export function* openLibrary() {
  const kept = yield* select(defaultJitsiConfigSelector);
  if (kept && !(yield* select(connectionSelector)).connectionOptions) {
    yield* takeBridgeConfig(kept);
  }
  const {config, initialized} = yield* select(jitsiLibConfigSelector);
  const library = yield* call(conferencing.load);
  if (!initialized) {
    // The monitor wraps the system's `RTCPeerConnection`, so it starts before the library.
    const {watchRTCConfigParams} = config as Config;
    yield* call(WatchRTCControl.init, watchRTCConfigParams?.rtcApiKey);
    // The library writes into what it is given.
    yield* call(library.init, structuredClone(config));
    yield* put(jitsiLibInitialized(true));
  }
  return library;
}
