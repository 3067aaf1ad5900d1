/*
 * Draws a button for each metadata tab in a strip that scrolls sideways. It keeps no state: the
 * selected look follows from selectedTabId, and a press hands the whole tab to the parent.
 */
import {ScrollView, StyleSheet} from 'react-native';
import {RaisedButton} from '@/ui/components/buttons';
import type {MetadataTab} from './metadataMappers';

type ContentMetadataTabListProps = {
  contentMetadataTabs: MetadataTab[];
  selectedTabId?: number;
  onChangeTab: (tab: MetadataTab) => void;
};

/** The tables' names, within the thumb's reach. */
export const ContentMetadataTabList = ({
  contentMetadataTabs,
  selectedTabId,
  onChangeTab,
}: ContentMetadataTabListProps) => (
  <ScrollView horizontal role="tablist" style={styles.strip} contentContainerStyle={styles.buttons}>
    {contentMetadataTabs.map(tab => {
      // Without a selectedTabId no tab matches, and each can be pressed.
      const isSelected = tab.id === selectedTabId;
      return (
        <RaisedButton
          key={tab.id}
          role="tab"
          aria-selected={isSelected}
          type={isSelected ? 'solid' : 'outline'}
          title={tab.name}
          onPress={isSelected ? undefined : () => onChangeTab(tab)}
        />
      );
    })}
  </ScrollView>
);

/**
 * A ScrollView grows by default; flexGrow 0 keeps the strip from taking height from the table
 * above.
 */
const styles = StyleSheet.create({
  strip: {flexGrow: 0},
  buttons: {gap: 8, padding: 8},
});
