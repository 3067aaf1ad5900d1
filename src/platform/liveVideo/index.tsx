import {RTCView} from '@livekit/react-native-webrtc';
import type {LiveVideoProps} from './types';

/** What a camera sees right now, without its sound: the phone plays that by itself. */
export const LiveVideo = ({stream, objectFit, isMirrored, zOrder, style}: LiveVideoProps) => (
  <RTCView
    // The library's streams have an address, which those of browsers lack.
    streamURL={(stream as unknown as {toURL(): string}).toURL()}
    objectFit={objectFit}
    mirror={isMirrored}
    zOrder={zOrder}
    style={style}
  />
);
