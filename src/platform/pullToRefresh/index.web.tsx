import {useRef, useState} from 'react';
import {ActivityIndicator, type GestureResponderEvent, StyleSheet, View} from 'react-native';
import type {PullToRefreshProps} from './types';

/** So many points of a pull are shown, and so many let the list load anew. */
const LONGEST_PULL = 90;
const NEEDED_PULL = 60;

const fingerOf = ({nativeEvent}: GestureResponderEvent) => nativeEvent.changedTouches[0].pageY;

/** Whether the touched part and all that holds it, up to the list, are scrolled to their top. */
const isAtTop = ({target, currentTarget}: GestureResponderEvent) => {
  let node = target as unknown as HTMLElement | null;
  while (node && node !== (currentTarget as unknown as HTMLElement)) {
    if (node.scrollTop > 0) {
      return false;
    }
    node = node.parentElement;
  }
  return true;
};

/** react-native-web's own control never asks for a refresh. */
export const PullToRefresh = ({isRefreshing, onRefresh, children}: PullToRefreshProps) => {
  const start = useRef<number | null>(null);
  const [pull, setPull] = useState(0);

  const begin = (event: GestureResponderEvent) => {
    start.current = !isRefreshing && isAtTop(event) ? fingerOf(event) : null;
  };
  const move = (event: GestureResponderEvent) => {
    if (start.current !== null) {
      setPull(Math.max(0, Math.min(LONGEST_PULL, fingerOf(event) - start.current)));
    }
  };
  const end = (event: GestureResponderEvent) => {
    const isFarEnough = start.current !== null && fingerOf(event) - start.current >= NEEDED_PULL;
    start.current = null;
    setPull(0);
    if (isFarEnough) {
      onRefresh();
    }
  };
  const cancel = () => {
    start.current = null;
    setPull(0);
  };

  const offset = isRefreshing ? NEEDED_PULL : pull;
  return (
    <View
      style={styles.area}
      onTouchStart={begin}
      onTouchMove={move}
      onTouchEnd={end}
      onTouchCancel={cancel}
    >
      {children()}
      {offset > 0 && (
        <View
          pointerEvents="none"
          style={[
            styles.spinner,
            {opacity: offset / NEEDED_PULL, transform: [{translateY: offset / 2 - 20}]},
          ]}
        >
          <ActivityIndicator color="#0070ab" accessibilityLabel="Refreshing" />
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  area: {flex: 1, overflow: 'hidden'},
  spinner: {
    position: 'absolute',
    top: 0,
    alignSelf: 'center',
    padding: 8,
    borderRadius: 20,
    backgroundColor: 'white',
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.3)',
  },
});
