import {Dimensions, type LayoutChangeEvent, Platform} from 'react-native';

/** With these the first screen is drawn at once, not after a look at the window. */
export {initialWindowMetrics} from 'react-native-safe-area-context';

/**
 * React Native looks for an iPhone's window before there is one, and so doesn't hear when its size changes: a
 * turned iPad kept the layout of before. What fills the window tells it here.
 */
export const followWindow = ({nativeEvent}: LayoutChangeEvent) => {
  if (Platform.OS === 'ios') {
    const {width, height} = nativeEvent.layout;
    const window = {...Dimensions.get('window'), width, height};
    Dimensions.set({window, screen: Dimensions.get('screen')});
  }
};
