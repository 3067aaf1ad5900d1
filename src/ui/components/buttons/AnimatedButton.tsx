import {memo, type Ref, useEffect, useImperativeHandle, useRef, useState} from 'react';
import {Animated, StyleSheet, View} from 'react-native';
import {hasNativeDriver} from '@/ui/theme/motion';
import {RoundButton} from './plainButtons';

/** What a screen can do with its button, through a reference to it. */
export type AnimatedButtonForwardingHandler = {showButton(): void; hideButton(): void};

type AnimatedButtonProps = {
  ref?: Ref<AnimatedButtonForwardingHandler>;
  onPress: () => void;
  /** Turns a wheel: nothing else in view may tell that something is being added. */
  loading?: boolean;
  accessibilityLabel?: string;
};

const HIDDEN_OFFSET = 100;

/** Adds to the list below it. It waits out of view until the screen shows it. */
export const AnimatedButton = memo(
  ({ref, onPress, loading, accessibilityLabel = 'Add'}: AnimatedButtonProps) => {
    const [isShown, setIsShown] = useState(false);
    const offset = useRef(new Animated.Value(HIDDEN_OFFSET)).current;

    useImperativeHandle(
      ref,
      () => ({showButton: () => setIsShown(true), hideButton: () => setIsShown(false)}),
      [],
    );

    useEffect(() => {
      Animated.timing(offset, {
        toValue: isShown ? 0 : HIDDEN_OFFSET,
        duration: 200,
        useNativeDriver: hasNativeDriver,
      }).start();
    }, [isShown, offset]);

    return (
      <View style={styles.corner} pointerEvents={isShown ? 'box-none' : 'none'}>
        <Animated.View style={{transform: [{translateY: offset}]}} aria-hidden={!isShown}>
          <RoundButton
            // Or the Tab key would reach it out of sight.
            disabled={!isShown}
            icon={{name: 'plus', type: 'material-community', size: 28}}
            onPress={onPress}
            loading={loading}
            accessibilityLabel={accessibilityLabel}
            style={styles.button}
          />
        </Animated.View>
      </View>
    );
  },
);

const styles = StyleSheet.create({
  // Clipped, so that the waiting button doesn't stand over what is below the list.
  corner: {position: 'absolute', right: 0, bottom: 0, overflow: 'hidden'},
  button: {margin: 0, marginBottom: 10, marginRight: 10},
});
