import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import Animated, {useAnimatedStyle} from 'react-native-reanimated';
import {ACTION_BAR_CONTENT_HEIGHT, HEADER_CONTENT_HEIGHT} from '@/conference/stageConstants';
import {useInsets} from '@/ui/theme/useInsets';
import {useSlide} from '../useSlide';

type SideBarProps = {
  /** Whether header and action bar show: without them there is more room. */
  isVisible: boolean;
  children: ReactNode;
};

/** Buttons over the large picture, one above the other from the lower right corner on. */
export const SideBar = ({isVisible, children}: SideBarProps) => {
  const {top, right, bottom} = useInsets();
  const offset = useSlide(isVisible ? 0 : ACTION_BAR_CONTENT_HEIGHT);
  const move = useAnimatedStyle(() => ({transform: [{translateY: offset.value}]}));
  const place = {
    // The column moves as a whole, so what it gains below it would lose above.
    top: top + (isVisible ? HEADER_CONTENT_HEIGHT : -ACTION_BAR_CONTENT_HEIGHT),
    right,
    bottom: bottom + ACTION_BAR_CONTENT_HEIGHT,
  };
  return (
    <Animated.View pointerEvents="box-none" style={[styles.column, place, move]}>
      {children}
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  column: {
    position: 'absolute',
    paddingHorizontal: 10,
    paddingBottom: 10,
    gap: 10,
    alignItems: 'flex-end',
    justifyContent: 'flex-end',
  },
});
