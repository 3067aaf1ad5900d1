import {BlurView} from 'expo-blur';
import {StyleSheet, View} from 'react-native';
import {appInfo} from '../appInfo';
import type {BlurBackgroundProps} from './types';
import {veils} from './veils';

/** Android shows live video behind the app's own window, where nothing can blur it. */
export const canBlurVideo = appInfo.system === 'ios';

/** Lies over its whole parent, and lets what is behind show through without drawing the eye to it. */
export const BlurBackground = ({blurType = 'dark'}: BlurBackgroundProps) =>
  canBlurVideo ? (
    <BlurView tint={blurType} intensity={100} style={StyleSheet.absoluteFill} />
  ) : (
    <View style={veils[blurType]} />
  );
