import {View} from 'react-native';
import type {VideoElementProps} from './types';
import {useBrowserMedia} from './useBrowserMedia.web';

export const VideoElement = ({style, ...props}: VideoElementProps) => (
  <View style={style}>
    <video
      {...useBrowserMedia<HTMLVideoElement>(props)}
      playsInline
      style={{width: '100%', height: '100%', objectFit: 'contain'}}
    />
  </View>
);
