import {NavigationContext, useIsFocused} from '@react-navigation/native';
import {useContext, useState} from 'react';
import {
  Animated,
  KeyboardAvoidingView,
  type ModalProps as NativeModalProps,
  Platform,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import {ModalContent, type ModalContentProps} from './ModalContent';
import {NativeModal} from './NativeModal';
import {NoticesPlace} from './NoticesPlace';
import {usePresence} from './usePresence';

export type ModalProps = ModalContentProps &
  Pick<NativeModalProps, 'supportedOrientations' | 'testID'> & {
    /** Screen readers say it when the modal opens. */
    'aria-label'?: string;
    /** Over the layout of the area in which the content stands. */
    style?: StyleProp<ViewStyle>;
    /** Android's back button, or Escape on a keyboard. */
    onBackButtonPress?: () => void;
    onBackdropPress?: () => void;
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
type BackdropProps = {progress: Animated.Value; opacity: number; onPress?: () => void};

const Backdrop = ({progress, opacity, onPress}: BackdropProps) => (
  <Animated.View style={[StyleSheet.absoluteFill, {opacity: Animated.multiply(progress, opacity)}]}>
    <Pressable
      style={styles.backdrop}
      onPress={onPress}
      // Without `onPress` it is no button, also for screen readers.
      aria-hidden={!onPress}
      aria-label="Dismiss"
      role="button"
      tabIndex={-1}
    />
  </Animated.View>
);

type ShownModalProps = ModalProps & {onModalHide: () => void; isAway?: boolean};

const ShownModal = ({
  isAway,
  style,
  onBackButtonPress,
  onBackdropPress,
  statusBarTranslucent = true,
  onModalShow,
  onModalHide,
  supportedOrientations,
  testID,
  'aria-label': label,
  ...content
}: ShownModalProps) => {
  const {isVisible, placement} = content;
  const {isShown, isPresent, progress, onDismiss} = usePresence({
    isVisible,
    isAway,
    onShow: onModalShow,
    onHide: onModalHide,
  });
  // The dimming goes at once, so that the screen below is back without a wait.
  const isDimmed = isShown && placement !== 'free';
  return (
    <NativeModal
      supportedOrientations={supportedOrientations}
      testID={testID}
      aria-label={label}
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
          style={[styles.area, placement === 'bottom' && styles.bottom, style]}
        >
          <ModalContent {...content} isVisible={isShown} progress={progress} />
        </KeyboardAvoidingView>
        {/* Behind the content, but after it for those who go through the modal by ear or by keys. */}
        <Backdrop
          progress={progress}
          opacity={isDimmed ? BACKDROP_OPACITY : 0}
          onPress={onBackdropPress}
        />
        <NoticesPlace />
      </View>
    </NativeModal>
  );
};

/** Like a `PageModal` it stays away while another screen than its own is in front. */
const ModalOfScreen = (props: ShownModalProps) => (
  <ShownModal {...props} isAway={!useIsFocused()} />
);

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
  const Shown = useContext(NavigationContext) ? ModalOfScreen : ShownModal;
  return isNeeded ? <Shown {...props} onModalHide={leave} /> : null;
};

const styles = StyleSheet.create({
  window: {flex: 1},
  backdrop: {flex: 1, backgroundColor: '#000'},
  area: {flex: 1, zIndex: 1, alignItems: 'center', justifyContent: 'center'},
  bottom: {justifyContent: 'flex-end'},
});
