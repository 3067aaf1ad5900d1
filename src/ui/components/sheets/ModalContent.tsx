import type {ReactNode} from 'react';
import {Animated, Platform, StyleSheet, useWindowDimensions, type ViewStyle} from 'react-native';
import {useSwipeDown} from './useSwipeDown';

export type ModalContentProps = {
  isVisible: boolean;
  children?: ReactNode;
  /** A sheet stands at the bottom edge, a dialog in the middle. A free one places itself in a window that isn't dimmed. */
  placement?: 'bottom' | 'center' | 'free';
  /** With "down" the content follows the finger, and a completed swipe calls `onSwipeComplete`. */
  swipeDirection?: 'down';
  onSwipeComplete?: () => void;
  /** Only swipes from the top line of its `SheetPanel` move it; those below scroll what it holds. */
  propagateSwipe?: boolean;
  /** The content fades away when it closes, instead of sliding out. */
  hideModalContentWhileAnimating?: boolean;
};

/** Without a layer of its own the content's corners can stay dark after the fade. */
const ownLayer = Platform.OS === 'web' ? ({willChange: 'opacity'} as ViewStyle) : undefined;

/** A sheet slides in and out, and follows the finger that pulls it down. Everything else fades. */
export const ModalContent = ({
  isVisible,
  children,
  placement,
  swipeDirection,
  onSwipeComplete,
  propagateSwipe = false,
  hideModalContentWhileAnimating,
  progress,
}: ModalContentProps & {progress: Animated.Value}) => {
  const {height} = useWindowDimensions();
  const swipe = useSwipeDown({
    isEnabled: swipeDirection === 'down',
    isTopLineOnly: propagateSwipe,
    onComplete: onSwipeComplete,
  });
  const isSheet = placement === 'bottom';
  const fades = !isSheet || (!isVisible && hideModalContentWhileAnimating);
  const slide = progress.interpolate({inputRange: [0, 1], outputRange: [fades ? 0 : height, 0]});
  return (
    <Animated.View
      {...swipe.handlers}
      onLayout={swipe.onLayout}
      pointerEvents={isVisible ? 'box-none' : 'none'}
      // Browsers put the focus here first, not on a choice that the Enter key would take.
      tabIndex={-1}
      style={[
        styles.content,
        !isSheet && ownLayer,
        placement === 'free' && styles.free,
        {
          opacity: fades ? progress : 1,
          transform: [{translateY: Animated.add(slide, swipe.offset)}],
        },
      ]}
    >
      {children}
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  content: {
    width: '100%',
    maxHeight: '100%',
    alignItems: 'center',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  free: {flex: 1},
});
