import {type ReactNode, useEffect, useEffectEvent} from 'react';
import {Animated, Pressable, StyleSheet, View} from 'react-native';
import {onBackPress} from '@/platform/backButton';
import {usePresence} from '@/ui/components/sheets/usePresence';
import {TAB_HEIGHT} from './Tab';

type HiddenTabsSheetProps = {
  isOpened: boolean;
  /** What the bar keeps clear at the window's foot. */
  bottom: number;
  backgroundColor: string;
  onClose: () => void;
  children: ReactNode[];
};

const SLOTS = 6;
const PADDING = 10;
const HEIGHT = TAB_HEIGHT + 2 * PADDING;

const nothing = () => undefined;

/** Rises from behind the bar, with the tabs in line with those of the bar. */
export const HiddenTabsSheet = ({
  isOpened,
  bottom,
  backgroundColor,
  onClose,
  children,
}: HiddenTabsSheetProps) => {
  const {isPresent, progress} = usePresence({isVisible: isOpened, onHide: nothing});
  const close = useEffectEvent(() => {
    onClose();
    return true;
  });
  useEffect(() => (isOpened ? onBackPress(() => close()) : undefined), [isOpened]);

  if (!isPresent) {
    return null;
  }
  const translateY = progress.interpolate({inputRange: [0, 1], outputRange: [2 * HEIGHT, 0]});
  return (
    <View style={StyleSheet.absoluteFill} pointerEvents={isOpened ? 'box-none' : 'none'}>
      <Animated.View style={[StyleSheet.absoluteFill, {opacity: Animated.multiply(progress, 0.7)}]}>
        <Pressable role="button" aria-label="Dismiss" style={styles.backdrop} onPress={onClose} />
      </Animated.View>
      <Animated.View
        role="tablist"
        style={[
          styles.sheet,
          {backgroundColor, bottom: bottom + TAB_HEIGHT, transform: [{translateY}]},
        ]}
      >
        {children}
        <View style={{flex: SLOTS - children.length}} />
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  backdrop: {flex: 1, backgroundColor: '#000'},
  sheet: {
    position: 'absolute',
    alignSelf: 'center',
    width: '100%',
    maxWidth: 450,
    flexDirection: 'row',
    paddingVertical: PADDING,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
  },
});
