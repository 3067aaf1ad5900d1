import {type Ref, useEffect, useImperativeHandle, useMemo, useRef, useState} from 'react';
import {useWindowDimensions} from 'react-native';
import {usePanGesture} from 'react-native-gesture-handler';
import {clamp, runOnJS, useSharedValue, withTiming} from 'react-native-reanimated';
import {TIMING_CONFIG} from '@/conference/stageConstants';
import {useInsets} from '@/ui/theme/useInsets';
import {getPositionAfterDrag, getSheetPositions} from './sheetPositions';

export type SheetHandle = {open: () => void; close: () => void};

/** Moves the sheet under the finger and to where it rests, all on the screen's own thread. */
export const useSheet = (isVisible: boolean, ref: Ref<SheetHandle>) => {
  const {height} = useWindowDimensions();
  const {top, bottom} = useInsets();
  const positions = useMemo(() => getSheetPositions(height, {top, bottom}), [height, top, bottom]);
  const {opened, closed, hidden} = positions;
  const y = useSharedValue(isVisible ? closed : hidden);
  const dragStart = useSharedValue(closed);
  /** What lies below the row of buttons is drawn only while some of it can be seen. */
  const [isOpen, setIsOpen] = useState(false);

  const move = useMemo(() => {
    const settle = (target: number) => {
      'worklet';
      y.value = withTiming(target, TIMING_CONFIG, isThere => {
        if (isThere && target !== opened) {
          runOnJS(setIsOpen)(false);
        }
      });
    };
    return settle;
  }, [opened, y]);

  // Also closes a sheet that was open when the phone was turned.
  useEffect(() => move(isVisible ? closed : hidden), [isVisible, closed, hidden, move]);

  const open = () => {
    setIsOpen(true);
    move(opened);
  };
  const close = () => move(closed);
  useImperativeHandle(ref, () => ({open, close}));

  /** A browser takes the end of a mouse's pull for a press on what it was pulled by. */
  const isPulled = useRef(false);
  const startPull = () => {
    isPulled.current = true;
    setIsOpen(true);
  };
  const endPull = () => {
    setTimeout(() => {
      isPulled.current = false;
    });
  };
  const toggle = () => {
    if (!isPulled.current) {
      (isOpen ? close : open)();
    }
  };

  const drag = usePanGesture({
    onActivate: () => {
      dragStart.value = y.value;
      runOnJS(startPull)();
    },
    onUpdate: ({translationY}) => {
      y.value = clamp(dragStart.value + translationY, opened, closed);
    },
    onDeactivate: () => {
      move(getPositionAfterDrag(positions, dragStart.value, y.value));
      runOnJS(endPull)();
    },
  });

  return {y, positions, drag, isOpen, toggle};
};
