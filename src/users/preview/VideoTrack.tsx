import {memo} from 'react';
import {StyleSheet, View} from 'react-native';
import {BlurBackground, canBlurVideo} from '@/platform/blur';
import {LiveVideo} from '@/platform/liveVideo';
import type {LiveVideoProps} from '@/platform/liveVideo/types';

type VideoTrackProps = Pick<LiveVideoProps, 'isMirrored' | 'zOrder'> & {
  /** Missing for the moment in which a camera comes on. */
  stream?: MediaStream | null;
};

/** The whole picture; what it leaves free of the area shows an enlarged copy, out of focus. */
export const VideoTrack = memo(({stream, ...look}: VideoTrackProps) => {
  const picture = stream && {stream, ...look, style: StyleSheet.absoluteFill};
  return (
    <View style={styles.area}>
      {picture && canBlurVideo && (
        <>
          <LiveVideo {...picture} objectFit="cover" />
          <BlurBackground blurType="light" />
        </>
      )}
      {picture && <LiveVideo {...picture} objectFit="contain" />}
    </View>
  );
});

const styles = StyleSheet.create({
  area: {flex: 1, overflow: 'hidden', backgroundColor: '#222'},
});
