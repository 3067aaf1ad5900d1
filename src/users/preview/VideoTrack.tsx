import {memo} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {appInfo} from '@/platform/appInfo';
import {LiveVideo} from '@/platform/liveVideo';
import {BlurBackground} from './BlurBackground';

type VideoTrackProps = {
  /** Missing for the moment in which a camera comes on. */
  stream?: MediaStream | null;
  objectFit?: 'contain' | 'cover';
  isMirrored?: boolean;
  zOrder?: number;
  style?: StyleProp<ViewStyle>;
};

/** Phones would show the copy as sharp as the picture before it. */
const hasBlurredCopy = appInfo.system === 'web';

/** The whole picture; what it leaves free of the area shows an enlarged copy, out of focus. */
export const VideoTrack = memo(
  ({stream, objectFit = 'contain', isMirrored, zOrder, style}: VideoTrackProps) => (
    <View style={[styles.area, style]}>
      {stream && objectFit === 'contain' && hasBlurredCopy && (
        <>
          <LiveVideo stream={stream} objectFit="cover" style={StyleSheet.absoluteFill} />
          <BlurBackground blurType="light" style={StyleSheet.absoluteFill} />
        </>
      )}
      {stream && (
        <LiveVideo
          stream={stream}
          objectFit={objectFit}
          isMirrored={isMirrored}
          zOrder={zOrder}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  ),
);

const styles = StyleSheet.create({
  area: {flex: 1, overflow: 'hidden', backgroundColor: '#222'},
});
