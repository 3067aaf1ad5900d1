/*
 * Draws a row of text tabs and leaves the choice to its parent: a press calls `selectTab`, and the
 * mark moves once a new `selectedTab` comes in.
 */
import {StyleSheet, View} from 'react-native';
import {palette} from '@/ui/theme/palette';
import Text from '../display/Text';
import {Touchable} from './Touchable';

type TextTabsProps<Tab extends string> = {
  /**
   * Each text is the key, the spoken label and the value handed to `selectTab`, so no two may be
   * equal.
   */
  tabs: readonly Tab[];
  selectedTab: Tab;
  selectTab: (tab: Tab) => void;
};

/** Tabs of equal width that say in words what lies below them. */
export const TextTabs = <Tab extends string>({
  tabs,
  selectedTab,
  selectTab,
}: TextTabsProps<Tab>) => (
  <View role="tablist" style={styles.tabs}>
    {tabs.map(tab => (
      <Touchable
        key={tab}
        role="tab"
        aria-selected={tab === selectedTab}
        accessibilityLabel={tab}
        onPress={() => selectTab(tab)}
        style={[styles.tab, tab === selectedTab && styles.selectedTab]}
        pressedStyle={styles.pressedTab}
      >
        <Text style={styles.tabText}>{tab}</Text>
      </Touchable>
    ))}
  </View>
);

/**
 * An unselected tab has a transparent line of the same width, so the text doesn't move when the
 * selection does.
 */
const styles = StyleSheet.create({
  tabs: {flexDirection: 'row'},
  tab: {
    flex: 1,
    minHeight: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
  selectedTab: {borderBottomColor: '#333'},
  pressedTab: {backgroundColor: palette.ground},
  tabText: {textTransform: 'uppercase', textAlign: 'center'},
});
