import {type ReactNode, useState} from 'react';
import {
  Animated,
  KeyboardAvoidingView,
  Modal as NativeModal,
  type ModalProps as NativeModalProps,
  Platform,
  Pressable,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import {NoticesPlace} from './NoticesPlace';
import {usePresence} from './usePresence';
import {useSwipeDown} from './useSwipeDown';

export type ModalProps = Pick<NativeModalProps, 'supportedOrientations' | 'testID'> & {
  /** Screen readers say it when the modal opens. */
  'aria-label'?: string;
  isVisible: boolean;
  children?: ReactNode;
  /** A sheet stands at the bottom edge, a dialog in the middle. A free one places itself in a window that isn't dimmed. */
  placement?: 'bottom' | 'center' | 'free';
  /** Over the layout of the area in which the content stands. */
  style?: StyleProp<ViewStyle>;
  /** Android's back button, or Escape on a keyboard. */
  onBackButtonPress?: () => void;
  onBackdropPress?: () => void;
  /** With "down" the content follows the finger, and a completed swipe calls `onSwipeComplete`. */
  swipeDirection?: 'down';
  onSwipeComplete?: () => void;
  /** Only swipes from the content's top line move it; those below scroll what it holds. */
  propagateSwipe?: boolean;
  /** The content fades away when it closes, instead of sliding out. */
  hideModalContentWhileAnimating?: boolean;
  statusBarTranslucent?: boolean;
  onModalShow?: () => void;
  /** Comes once after each closing, when nothing of the modal is left on the screen. */
  onModalHide?: () => void;
};

const BACKDROP_OPACITY = 0.5;

const keep = (event: {stopPropagation(): void}) => event.stopPropagation();
/**
 * In a browser a press inside a modal also reaches what the modal stands in, such as the row whose
 * menu it is.
 */
const ownPresses = Platform.OS === 'web' ? {onClick: keep, onKeyDown: keep} : undefined;
/** Without a layer of its own the content's corners can stay dark after the fade. */
const ownLayer = Platform.OS === 'web' ? ({willChange: 'opacity'} as ViewStyle) : undefined;

const ShownModal = ({
  isVisible,
  children,
  placement = 'center',
  style,
  onBackButtonPress,
  onBackdropPress,
  swipeDirection,
  onSwipeComplete,
  propagateSwipe = false,
  hideModalContentWhileAnimating,
  statusBarTranslucent = true,
  onModalShow,
  onModalHide,
  ...nativeProps
}: ModalProps & {onModalHide: () => void}) => {
  const {height} = useWindowDimensions();
  const {isPresent, progress, onDismiss} = usePresence({
    isVisible,
    onShow: onModalShow,
    onHide: onModalHide,
  });
  const swipe = useSwipeDown({
    isEnabled: swipeDirection === 'down',
    isTopLineOnly: propagateSwipe,
    onComplete: onSwipeComplete,
  });
  const isSheet = placement === 'bottom';
  const isFree = placement === 'free';
  const fades = !isSheet || (!isVisible && hideModalContentWhileAnimating);
  const slide = progress.interpolate({inputRange: [0, 1], outputRange: [fades ? 0 : height, 0]});

  return (
    <NativeModal
      {...nativeProps}
      visible={isPresent}
      transparent
      animationType="none"
      statusBarTranslucent={statusBarTranslucent}
      navigationBarTranslucent={statusBarTranslucent}
      onRequestClose={onBackButtonPress}
      onDismiss={onDismiss}
    >
      <View style={styles.window} {...ownPresses}>
        <KeyboardAvoidingView
          behavior="padding"
          pointerEvents="box-none"
          style={[styles.area, isSheet && styles.bottom, style]}
        >
          <Animated.View
            {...swipe.handlers}
            onLayout={swipe.onLayout}
            pointerEvents={isVisible ? 'box-none' : 'none'}
            // Browsers put the focus here first, not on a choice that the Enter key would take.
            tabIndex={-1}
            style={[
              styles.content,
              !isSheet && ownLayer,
              isFree && styles.free,
              {
                opacity: fades ? progress : 1,
                transform: [{translateY: Animated.add(slide, swipe.offset)}],
              },
            ]}
          >
            {children}
          </Animated.View>
        </KeyboardAvoidingView>
        {/* Behind the content, but after it for those who go through the modal by ear or by keys. */}
        <Animated.View
          style={[
            StyleSheet.absoluteFill,
            // The dimming goes at once, so that the screen below is back without a wait.
            {opacity: isVisible ? Animated.multiply(progress, isFree ? 0 : BACKDROP_OPACITY) : 0},
          ]}
        >
          <Pressable
            style={styles.backdrop}
            onPress={onBackdropPress}
            aria-label="Dismiss"
            role="button"
            tabIndex={-1}
          />
        </Animated.View>
        <NoticesPlace />
      </View>
    </NativeModal>
  );
};

/** Content over a dimmed window. Its owner decides by `isVisible` when it shows. */
export const Modal = (props: ModalProps) => {
  const {isVisible, onModalHide} = props;
  // Long lists hold a closed modal in every row: it costs nothing until it shows.
  const [isNeeded, setIsNeeded] = useState(isVisible);
  if (isVisible && !isNeeded) {
    setIsNeeded(true);
  }
  const leave = () => {
    setIsNeeded(false);
    onModalHide?.();
  };
  return isNeeded ? <ShownModal {...props} onModalHide={leave} /> : null;
};

const styles = StyleSheet.create({
  window: {flex: 1},
  backdrop: {flex: 1, backgroundColor: '#000'},
  area: {flex: 1, zIndex: 1, alignItems: 'center', justifyContent: 'center'},
  bottom: {justifyContent: 'flex-end'},
  content: {
    width: '100%',
    maxHeight: '100%',
    alignItems: 'center',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  free: {flex: 1},
});
