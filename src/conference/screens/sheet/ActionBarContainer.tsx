import type {ReactNode, Ref} from 'react';
import {StyleSheet, View} from 'react-native';
import {GestureDetector} from 'react-native-gesture-handler';
import Animated, {interpolate, useAnimatedStyle} from 'react-native-reanimated';
import {ACTION_BAR_CONTENT_HEIGHT} from '@/conference/stageConstants';
import {BlurBackground} from '@/platform/blur';
import {useInsets} from '@/ui/theme/useInsets';
import {outOfReach} from '../outOfReach';
import {ActionBarIcon} from './ActionBarIcon';
import {type SheetHandle, useSheet} from './useSheet';

const MAX_BORDER_RADIUS = 25;
const MIN_BORDER_RADIUS = 1;

type ActionBarProps = {
  ref: Ref<SheetHandle>;
  isVisible: boolean;
  /** The row that always shows, and by which the sheet is pulled. */
  actionBar: ReactNode;
  /** What an open sheet shows below it. */
  children: ReactNode;
};

/** A sheet of which only the top row lies over the stage, until a finger pulls it up. */
export const ActionBarContainer = ({ref, isVisible, actionBar, children}: ActionBarProps) => {
  const {bottom} = useInsets();
  const {y, positions, drag, isOpen, toggle} = useSheet(isVisible, ref);
  const {opened, closed, hidden} = positions;

  const place = useAnimatedStyle(() => {
    const radius = interpolate(
      y.value,
      [opened, closed],
      [MAX_BORDER_RADIUS, MIN_BORDER_RADIUS],
      'clamp',
    );
    return {
      transform: [{translateY: y.value}],
      borderTopLeftRadius: radius,
      borderTopRightRadius: radius,
    };
  });
  // The phone's own strip lies below the buttons of a closed sheet, and below the content of an open one.
  const above = useAnimatedStyle(() => ({
    height: interpolate(y.value, [opened, closed], [0, bottom], 'clamp'),
  }));
  const below = useAnimatedStyle(() => ({
    height: interpolate(y.value, [opened, closed], [bottom, 0], 'clamp'),
  }));

  return (
    <Animated.View
      style={[styles.sheet, {height: hidden - opened}, place]}
      {...outOfReach(!isVisible)}
    >
      <BlurBackground />
      <GestureDetector gesture={drag}>
        <View collapsable={false} style={styles.row}>
          <ActionBarIcon isOpen={isOpen} onPress={toggle} />
          {actionBar}
        </View>
      </GestureDetector>
      <Animated.View style={above} />
      <View style={styles.content}>{isOpen && children}</View>
      <Animated.View style={below} />
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  sheet: {position: 'absolute', top: 0, left: 0, right: 0, overflow: 'hidden', userSelect: 'none'},
  row: {
    height: ACTION_BAR_CONTENT_HEIGHT,
    width: '100%',
    maxWidth: 450,
    alignSelf: 'center',
    alignItems: 'center',
  },
  content: {flex: 1},
});
