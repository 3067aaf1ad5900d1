import {useLayoutEffect, useRef} from 'react';
import {View} from 'react-native';
import type {LiveVideoProps} from './types';

/** Silent: who speaks is heard also while nobody sees their picture. */
export const LiveVideo = ({stream, objectFit, isMirrored, style}: LiveVideoProps) => {
  const element = useRef<HTMLVideoElement>(null);
  useLayoutEffect(() => {
    const video = element.current;
    if (video) {
      video.srcObject = stream;
    }
    return () => {
      if (video) {
        video.srcObject = null;
      }
    };
  }, [stream]);
  return (
    <View style={style}>
      <video
        ref={element}
        autoPlay
        muted
        playsInline
        aria-hidden
        style={{
          width: '100%',
          height: '100%',
          objectFit,
          transform: isMirrored ? 'scaleX(-1)' : undefined,
        }}
      />
    </View>
  );
};
