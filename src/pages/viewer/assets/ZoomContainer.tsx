import {type ReactNode, useRef, useState} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import {
  GestureDetector,
  usePanGesture,
  usePinchGesture,
  useSimultaneousGestures,
  useTapGesture,
} from 'react-native-gesture-handler';
import {plainGesture} from '@/ui/plainGesture';
import {enlarge, keepInSight, WHOLE} from './pageLook';

type ZoomContainerProps = {
  /** Of the page as it stands on the screen at first. */
  width: number;
  height: number;
  isEnabled: boolean;
  children: ReactNode;
};

/** Two fingers enlarge the page, one moves it, two taps enlarge what they touch or show all again. */
export const ZoomContainer = ({width, height, isEnabled, children}: ZoomContainerProps) => {
  const window = useWindowDimensions();
  const [wanted, setWanted] = useState(WHOLE);
  // The phone may be turned while a corner is enlarged.
  const look = keepInSight(wanted, {width, height}, window);
  const fromMiddle = (x: number, y: number) => ({
    x: x - window.width / 2,
    y: y - window.height / 2,
  });
  const start = useRef({look, fingers: {x: 0, y: 0}});

  const pinch = usePinchGesture(
    plainGesture({
      enabled: isEnabled,
      onActivate: ({focalX, focalY}) => {
        start.current = {look, fingers: fromMiddle(focalX, focalY)};
      },
      onUpdate: ({scale, focalX, focalY, numberOfPointers}) => {
        // The finger that stays a moment longer is no middle of two.
        if (numberOfPointers > 1) {
          const {look: before, fingers} = start.current;
          setWanted(enlarge(before, scale, fingers, fromMiddle(focalX, focalY)));
        }
      },
    }),
  );
  const pan = usePanGesture(
    plainGesture({
      enabled: isEnabled,
      maxPointers: 1,
      onActivate: () => {
        start.current.look = look;
      },
      onUpdate: ({translationX, translationY}) => {
        const {scale, x, y} = start.current.look;
        setWanted({scale, x: x + translationX, y: y + translationY});
      },
    }),
  );
  const doubleTap = useTapGesture(
    plainGesture({
      enabled: isEnabled,
      numberOfTaps: 2,
      onActivate: ({x, y}) =>
        setWanted(look.scale > 1 ? WHOLE : enlarge(look, 3, fromMiddle(x, y))),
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
