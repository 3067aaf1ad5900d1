/*
 * Lays out the metadata screen: a header, a middle area and a strip of tabs under it. The middle
 * shows the loading element, the "nothing found" text or the selected tab's table, and loading
 * hides the other two. The parent owns the selection, so a press in the strip goes up through
 * onChangeTab and comes back as selectedTab.
 */
import {StyleSheet, View} from 'react-native';
import {goBack} from '@/core/navigation/navigationService';
import {SessionHeader} from '@/ui/components/headers';
import {EmptyListText} from '@/ui/components/layout/EmptyListText';
import {Processing} from '@/ui/components/layout/Processing';
import {palette} from '@/ui/theme/palette';
import {ContentMetadataTabList} from './ContentMetadataTabList';
import {ContentMetadataTableContainer} from './ContentMetadataTableContainer';
import type {MetadataTab} from './metadataMappers';
import {NO_METADATA_MESSAGE} from './metadataTexts';

type ContentMetadataProps = {
  contentMetadataTabs: MetadataTab[];
  selectedTab?: MetadataTab;
  isLoading: boolean;
  onChangeTab: (tab: MetadataTab) => void;
};

/**
 * The table container is keyed by the tab's id, so another tab mounts a new one: rows, page
 * position and failure start afresh.
 */
export const ContentMetadataComponent = ({
  contentMetadataTabs,
  selectedTab,
  isLoading,
  onChangeTab,
}: ContentMetadataProps) => (
  <View style={styles.screen}>
    <SessionHeader title="Metadata" goBack={goBack} />
    <View style={styles.content}>
      {isLoading && <Processing />}
      {!isLoading && !selectedTab && <EmptyListText text={NO_METADATA_MESSAGE} />}
      {!isLoading && selectedTab && (
        <ContentMetadataTableContainer key={selectedTab.id} tabId={selectedTab.id} />
      )}
    </View>
    <ContentMetadataTabList
      contentMetadataTabs={contentMetadataTabs}
      selectedTabId={selectedTab?.id}
      onChangeTab={onChangeTab}
    />
  </View>
);

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: palette.surface},
  content: {flex: 1, justifyContent: 'center'},
});
