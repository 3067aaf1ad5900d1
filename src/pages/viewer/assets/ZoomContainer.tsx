import {type ReactNode, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {
  GestureDetector,
  usePanGesture,
  usePinchGesture,
  useSimultaneousGestures,
  useTapGesture,
} from 'react-native-gesture-handler';

import {plainGesture} from '../../annotations/plainGesture';

type Look = {scale: number; x: number; y: number};

const WHOLE: Look = {scale: 1, x: 0, y: 0};
const LARGEST = 8;

const within = (value: number, from: number, to: number) => Math.min(Math.max(value, from), to);

type ZoomContainerProps = {
  /** Of the page as it stands on the screen at first. */
  width: number;
  height: number;
  isEnabled: boolean;
  children: ReactNode;
};

/** Two fingers enlarge the page, one moves it, two taps enlarge it or show it whole again. */
export const ZoomContainer = ({width, height, isEnabled, children}: ZoomContainerProps) => {
  const [look, setLook] = useState(WHOLE);
  const start = useRef(WHOLE);

  const show = (wanted: Look) => {
    const scale = within(wanted.scale, 1, LARGEST);
    // The page can't be pushed out of sight.
    const [spareX, spareY] = [((scale - 1) * width) / 2, ((scale - 1) * height) / 2];
    setLook({
      scale,
      x: within(wanted.x, -spareX, spareX),
      y: within(wanted.y, -spareY, spareY),
    });
  };

  const pinch = usePinchGesture(
    plainGesture({
      enabled: isEnabled,
      onUpdate: ({scaleChange}) => show({...look, scale: look.scale * scaleChange}),
    }),
  );
  const pan = usePanGesture(
    plainGesture({
      enabled: isEnabled,
      onActivate: () => {
        start.current = look;
      },
      onUpdate: ({translationX, translationY}) =>
        show({
          scale: look.scale,
          x: start.current.x + translationX,
          y: start.current.y + translationY,
        }),
    }),
  );
  const doubleTap = useTapGesture(
    plainGesture({
      enabled: isEnabled,
      numberOfTaps: 2,
      onActivate: () => show(look.scale > 1 ? WHOLE : {...WHOLE, scale: 3}),
    }),
  );
  const gestures = useSimultaneousGestures(pinch, pan, doubleTap);

  const {scale, x, y} = look;
  return (
    <GestureDetector gesture={gestures}>
      <View style={styles.area}>
        <View style={{transform: [{translateX: x}, {translateY: y}, {scale}]}}>{children}</View>
      </View>
    </GestureDetector>
  );
};

const styles = StyleSheet.create({
  area: {flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden'},
});
