import {View, type ViewStyle} from 'react-native';
import type {BlurBackgroundProps} from './types';
import {veils} from './veils';

const blurred = {backdropFilter: 'blur(12px)'} as ViewStyle;

export const canBlurVideo = true;

export const BlurBackground = ({blurType = 'dark'}: BlurBackgroundProps) => (
  <View style={[veils[blurType], blurred]} />
);
