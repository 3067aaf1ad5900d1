import {useCallback, useRef} from 'react';
import type {LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent} from 'react-native';
import type {AnimatedButtonForwardingHandler} from './AnimatedButton';

/** A list's header ends with a title line of this height, which holds the button for new entries. */
const TITLE_HEIGHT = 48;

/** An `AnimatedButton` that takes over while the one in the list's header is out of sight. */
export const useCornerButton = () => {
  const cornerButton = useRef<AnimatedButtonForwardingHandler>(null);
  const headerHeight = useRef(0);

  const onHeaderLayout = useCallback(({nativeEvent}: LayoutChangeEvent) => {
    headerHeight.current = nativeEvent.layout.height;
  }, []);
  const onScroll = useCallback(({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
    const isHeaderGone = nativeEvent.contentOffset.y > headerHeight.current - TITLE_HEIGHT;
    cornerButton.current?.[isHeaderGone ? 'showButton' : 'hideButton']();
  }, []);
  return {cornerButton, onHeaderLayout, onScroll};
};
