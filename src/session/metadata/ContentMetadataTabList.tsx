import {ScrollView, StyleSheet} from 'react-native';
import {OutlineButton, RaisedButton} from '@/ui/components/buttons';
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
  <ScrollView horizontal style={styles.strip} contentContainerStyle={styles.buttons}>
    {contentMetadataTabs.map(tab =>
      tab.id === selectedTabId ? (
        <RaisedButton key={tab.id} title={tab.name} />
      ) : (
        <OutlineButton key={tab.id} title={tab.name} onPress={() => onChangeTab(tab)} />
      ),
    )}
  </ScrollView>
);

const styles = StyleSheet.create({
  strip: {flexGrow: 0},
  buttons: {gap: 8, padding: 8},
});
