import {Component, createContext} from 'react';
import {Animated, View, type ViewProps, type ViewStyle} from 'react-native';

type ScreenProps = ViewProps & {
  enabled?: boolean;
  /** 0: covered by another screen. */
  activityState?: number;
};

/** `visibility` alone would leave screens inside this one visible that say so of themselves. */
const covered = {visibility: 'hidden', contentVisibility: 'hidden'} as ViewStyle;

/**
 * Takes the place of the navigators' own screen in browsers. That one takes covered screens out of
 * the layout: a list in them would find all its rows without height, and draw thousands at once.
 */
class BrowserScreen extends Component<ScreenProps> {
  override render() {
    const {enabled = true, activityState, style, ...props} = this.props;
    const isCovered = enabled && activityState === 0;
    return <View {...props} aria-hidden={isCovered} style={[style, isCovered && covered]} />;
  }
}

// The names under which the navigators look for it.
export const InnerScreen = View;
export const NativeScreen = BrowserScreen;
const Screen = Animated.createAnimatedComponent(BrowserScreen);
export const ScreenContext = createContext(Screen);
export default Screen;
