import {StyleSheet, View} from 'react-native';
import {VideoPlayerContainer} from '../players/VideoPlayerContainer';

type VideoRendererProps = {url: string; width: number; height: number};

export const VideoRenderer = ({url, width, height}: VideoRendererProps) => (
  <View style={[styles.screen, {width, height}]}>
    <VideoPlayerContainer url={url} isPaused />
  </View>
);

const styles = StyleSheet.create({screen: {backgroundColor: '#000'}});
