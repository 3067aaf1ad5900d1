import {type KeyboardEvent, useRef} from 'react';
import {type PointerEvent, Text} from 'react-native';
import type {LongPressTextProps} from './types';

const LONG_PRESS_TIME = 500;
/** A finger that moves on is scrolling. */
const SLOP = 10;

/** In a browser a text reports clicks only: the long press is timed here. */
export const LongPressText = ({onPress, onLongPress, style, ...props}: LongPressTextProps) => {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const start = useRef({x: 0, y: 0});
  const wasLong = useRef(false);
  const stop = () => clearTimeout(timer.current);

  const browserProps = {
    tabIndex: 0,
    onPointerDown: ({nativeEvent: {clientX, clientY, button}}: PointerEvent) => {
      stop();
      wasLong.current = false;
      start.current = {x: clientX, y: clientY};
      if (button === 0) {
        timer.current = setTimeout(() => {
          wasLong.current = true;
          onLongPress();
        }, LONG_PRESS_TIME);
      }
    },
    onPointerMove: ({nativeEvent: {clientX, clientY}}: PointerEvent) => {
      if (Math.hypot(clientX - start.current.x, clientY - start.current.y) > SLOP) {
        stop();
      }
    },
    onPointerUp: stop,
    onPointerCancel: stop,
    onPointerLeave: stop,
    onClick: (event: {stopPropagation: () => void}) => {
      event.stopPropagation();
      if (!wasLong.current) {
        onPress();
      }
    },
    onKeyDown: ({key}: KeyboardEvent) => {
      if (key === 'Enter') {
        onPress();
      }
    },
  };

  return <Text {...props} {...browserProps} style={[{cursor: 'pointer'}, style]} />;
};
