import {useEffect, useRef} from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import {readableOn} from '@/ui/theme/contrast';
import {palette} from '@/ui/theme/palette';
import {useTheme} from '@/ui/theme/useTheme';
import {Touchable} from '../buttons/Touchable';
import Text from '../display/Text';

const ROW_HEIGHT = 48;
const ROWS_SHOWN = 5;
/** With these a browser turns a list by itself. */
const BROWSER_KEYS = ['PageUp', 'PageDown', 'Home', 'End', ' '];

/** `View` tells of keys, but its types don't know it yet. */
type KeyDownEvent = {nativeEvent: {key: string}; preventDefault: () => void};

type TimeColumnProps = {
  label: string;
  values: number[];
  value: number;
  onChange: (value: number) => void;
};

/**
 * The hours or the minutes, as a wheel: what stands in the middle is chosen, also while it still turns.
 * A tap chooses too, and so do the arrow keys and a screen reader's swipes.
 */
export const TimeColumn = ({label, values, value, onChange}: TimeColumnProps) => {
  const {primary} = useTheme().colors;
  const list = useRef<ScrollViewInstance>(null);
  const index = values.indexOf(value);

  const showChosen = (animated: boolean) => {
    list.current?.scrollTo({y: index * ROW_HEIGHT, animated});
  };
  const latestShowChosen = useRef(showChosen);
  latestShowChosen.current = showChosen;
  const isLaidOut = useRef(false);
  /** By the user. When the list itself scrolls to a choice, the rows that it passes aren't chosen. */
  const isTurned = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new choice moves into sight
  useEffect(() => {
    if (isLaidOut.current && !isTurned.current) {
      latestShowChosen.current(true);
    }
  }, [index]);

  const turn = () => {
    isTurned.current = true;
  };

  const chooseMiddle = ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
    // There is none while the list bounces beyond its end.
    const middle = values[Math.round(nativeEvent.contentOffset.y / ROW_HEIGHT)];
    if (isTurned.current && middle !== undefined && middle !== value) {
      onChange(middle);
    }
  };

  const choose = (option: number) => {
    isTurned.current = false;
    onChange(option);
  };

  const step = (distance: number) =>
    choose(values[(index + distance + values.length) % values.length]);

  const handleKey = (event: KeyDownEvent) => {
    const {key} = event.nativeEvent;
    if (key === 'ArrowDown' || key === 'ArrowUp') {
      event.preventDefault();
      step(key === 'ArrowDown' ? 1 : -1);
    } else if (BROWSER_KEYS.includes(key)) {
      turn();
    }
  };

  return (
    <View
      role="spinbutton"
      accessible
      focusable
      aria-label={label}
      aria-valuenow={value}
      aria-valuemin={values[0]}
      aria-valuemax={values[values.length - 1]}
      accessibilityActions={[{name: 'increment'}, {name: 'decrement'}]}
      onAccessibilityAction={({nativeEvent}) =>
        step(nativeEvent.actionName === 'increment' ? 1 : -1)
      }
      {...{onKeyDown: handleKey}}
      style={styles.column}
    >
      <ScrollView
        ref={list}
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        snapToInterval={ROW_HEIGHT}
        scrollEventThrottle={16}
        onScroll={chooseMiddle}
        onScrollBeginDrag={turn}
        // Browsers never call `onScrollBeginDrag`, but these two.
        onTouchMove={turn}
        {...({onWheel: turn} as object)}
        style={styles.wheel}
        contentContainerStyle={styles.rows}
        onLayout={() => {
          isLaidOut.current = true;
          showChosen(false);
        }}
      >
        {values.map(option => {
          const isChosen = option === value;
          return (
            <Touchable
              key={option}
              role="none"
              accessible={false}
              tabIndex={-1}
              onPress={() => choose(option)}
              style={[styles.row, isChosen && {backgroundColor: primary}]}
            >
              <Text style={[styles.text, isChosen && {color: readableOn(primary)}]}>
                {String(option).padStart(2, '0')}
              </Text>
            </Touchable>
          );
        })}
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  column: {width: 88, height: ROW_HEIGHT * ROWS_SHOWN},
  // Browsers snap by style, phones by `snapToInterval`.
  wheel: {scrollSnapType: 'y mandatory'} as ViewStyle,
  // So much room at both ends that the first and the last row can stand in the middle too
  rows: {paddingVertical: ROW_HEIGHT * Math.floor(ROWS_SHOWN / 2)},
  row: {
    height: ROW_HEIGHT,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    scrollSnapAlign: 'center',
  } as ViewStyle,
  text: {fontSize: 20, color: palette.text, fontVariant: ['tabular-nums']},
});
