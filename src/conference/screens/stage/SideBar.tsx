import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import Animated, {useAnimatedStyle} from 'react-native-reanimated';
import {ACTION_BAR_CONTENT_HEIGHT, HEADER_CONTENT_HEIGHT} from '@/conference/stageConstants';
import {useInsets} from '@/ui/theme/useInsets';
import {useSlide} from '../useSlide';

type SideBarProps = {
  /** Whether the action bar below it shows; without it there is room further down. */
  isVisible: boolean;
  children: ReactNode;
};

/** Buttons over the large picture, one above the other from the lower right corner on. */
export const SideBar = ({isVisible, children}: SideBarProps) => {
  const {top, right, bottom} = useInsets();
  const offset = useSlide(isVisible ? 0 : ACTION_BAR_CONTENT_HEIGHT);
  const move = useAnimatedStyle(() => ({transform: [{translateY: offset.value}]}));
  const place = {
    top: top + HEADER_CONTENT_HEIGHT,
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
    padding: 10,
    gap: 10,
    alignItems: 'flex-end',
    justifyContent: 'flex-end',
  },
});
