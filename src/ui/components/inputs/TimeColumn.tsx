import {useEffect, useRef} from 'react';
import {ScrollView, type ScrollViewInstance, StyleSheet, View} from 'react-native';
import {readableOn} from '@/ui/theme/contrast';
import {palette} from '@/ui/theme/palette';
import {useTheme} from '@/ui/theme/useTheme';
import {Touchable} from '../buttons/Touchable';
import Text from '../display/Text';

const ROW_HEIGHT = 48;
const ROWS_SHOWN = 5;

/** `View` tells of keys, but its types don't know it yet. */
type KeyDownEvent = {nativeEvent: {key: string}; preventDefault: () => void};

type TimeColumnProps = {
  label: string;
  values: number[];
  value: number;
  onChange: (value: number) => void;
};

/** The hours or the minutes: a tap chooses, and so do the arrow keys and a screen reader's swipes. */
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
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new choice moves into sight
  useEffect(() => {
    if (isLaidOut.current) {
      latestShowChosen.current(true);
    }
  }, [index]);

  const step = (distance: number) =>
    onChange(values[(index + distance + values.length) % values.length]);

  const handleKey = (event: KeyDownEvent) => {
    const {key} = event.nativeEvent;
    if (key === 'ArrowDown' || key === 'ArrowUp') {
      event.preventDefault();
      step(key === 'ArrowDown' ? 1 : -1);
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
              onPress={() => onChange(option)}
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
  // So much room at both ends that the first and the last row can stand in the middle too
  rows: {paddingVertical: ROW_HEIGHT * Math.floor(ROWS_SHOWN / 2)},
  row: {height: ROW_HEIGHT, borderRadius: 8, alignItems: 'center', justifyContent: 'center'},
  text: {fontSize: 20, color: palette.text, fontVariant: ['tabular-nums']},
});
