import {memo} from 'react';
import {StyleSheet, View} from 'react-native';
import type {FormTab, FormTabsPanel} from '@/core/records/form';
import {compareOrder} from '@/forms/compareOrder';
import {TabsPanelItem} from './TabsPanelItem';

type TabsPanelListProps = {
  tabsPanels: FormTabsPanel[];
  /** The chosen tab of each panel, the panels in their order. */
  selectedTabsIds: number[];
  /** Tells the place of the tab's panel in that order too. */
  changeTabs: (tab: FormTab, tabsPanelIndex: number) => void;
};

/** The tabs of a form, one row a panel. An answer counts for one tab of each. */
export const TabsPanelListContainer = memo(
  ({tabsPanels, selectedTabsIds, changeTabs}: TabsPanelListProps) => {
    // Where there is nothing to choose, no tab is chosen: such a panel has no place among the others.
    const panels = tabsPanels.filter(({tabs}) => tabs.length > 0).sort(compareOrder);
    return (
      panels.length > 0 && (
        <View style={styles.panels}>
          {panels.map((panel, index) => (
            <TabsPanelItem
              // biome-ignore lint/suspicious/noArrayIndexKey: a panel has no id, only its place
              key={index}
              panel={panel}
              selectedTabsIds={selectedTabsIds}
              tabsPanelIndex={index}
              changeTabs={changeTabs}
            />
          ))}
        </View>
      )
    );
  },
);

const styles = StyleSheet.create({panels: {gap: 1, backgroundColor: '#DFDFDF'}});
