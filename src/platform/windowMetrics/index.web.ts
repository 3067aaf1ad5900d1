import {Dimensions} from 'react-native';

export const initialWindowMetrics = {
  frame: {x: 0, y: 0, ...Dimensions.get('window')},
  insets: {top: 0, right: 0, bottom: 0, left: 0},
};

/** A browser's window tells of its size itself. */
export const followWindow = () => undefined;
