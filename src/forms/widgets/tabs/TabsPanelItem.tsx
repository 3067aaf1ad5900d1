import {ScrollView, StyleSheet} from 'react-native';
import type {FormTab, FormTabsPanel} from '@/core/records/form';
import {compareOrder} from '@/forms/compareOrder';
import {TabItem} from './TabItem';

type TabsPanelItemProps = {
  panel: FormTabsPanel;
  selectedTabsIds: number[];
  tabsPanelIndex: number;
  changeTabs: (tab: FormTab, tabsPanelIndex: number) => void;
};

/** One row of tabs, which scrolls sideways where it is wider than the screen. */
export const TabsPanelItem = ({
  panel,
  selectedTabsIds,
  tabsPanelIndex,
  changeTabs,
}: TabsPanelItemProps) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    role="tablist"
    aria-label={panel.name}
    contentContainerStyle={styles.row}
  >
    {[...panel.tabs].sort(compareOrder).map(tab => (
      <TabItem
        key={tab.tabId}
        tab={tab}
        isSelected={selectedTabsIds.includes(tab.tabId)}
        tabsPanelIndex={tabsPanelIndex}
        changeTab={changeTabs}
      />
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({row: {minWidth: '100%', gap: 1}});
