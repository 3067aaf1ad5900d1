import {memo} from 'react';
import {StyleSheet, useWindowDimensions} from 'react-native';
import type {FormTab} from '@/core/records/form';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Text, {MAX_LETTER_SCALE} from '@/ui/components/display/Text';
import {palette} from '@/ui/theme/palette';
import {useTheme} from '@/ui/theme/useTheme';

type TabItemProps = {
  tab: FormTab;
  isSelected: boolean;
  tabsPanelIndex: number;
  changeTab: (tab: FormTab, tabsPanelIndex: number) => void;
};

const SPACING = 8;
/** Of a bold letter, and rather more than most take. */
const LETTER_WIDTH = 9;
const MIN_WIDTH = 88;
const MAX_WIDTH = 250;

/** A name takes several lines rather than much room, but none of its words is broken apart. */
const getMinWidth = (name: string, letterScale: number) => {
  const longestWord = Math.max(...name.split(/\s/).map(({length}) => length));
  const needed = longestWord * LETTER_WIDTH * letterScale + 2 * SPACING;
  return Math.min(Math.max(MIN_WIDTH, needed), MAX_WIDTH);
};

export const TabItem = memo(({tab, isSelected, tabsPanelIndex, changeTab}: TabItemProps) => {
  const {primary} = useTheme().colors;
  const {fontScale} = useWindowDimensions();
  return (
    <Touchable
      role="tab"
      aria-selected={isSelected}
      accessibilityLabel={tab.tabName}
      onPress={() => changeTab(tab, tabsPanelIndex)}
      style={[
        styles.tab,
        {minWidth: getMinWidth(tab.tabName, Math.min(fontScale, MAX_LETTER_SCALE))},
        isSelected && [styles.selected, {borderBottomColor: primary}],
      ]}
    >
      <Text numberOfLines={10} style={styles.name}>
        {tab.tabName}
      </Text>
    </Touchable>
  );
});

const styles = StyleSheet.create({
  tab: {
    flexGrow: 1,
    flexBasis: 0,
    maxWidth: MAX_WIDTH,
    minHeight: 50,
    justifyContent: 'center',
    padding: SPACING,
    borderBottomWidth: 3,
    borderBottomColor: 'transparent',
    backgroundColor: '#DFDFDF',
  },
  selected: {backgroundColor: '#fff'},
  name: {fontWeight: 'bold', textAlign: 'center', color: palette.strongText},
});
