import {FlatList, StyleSheet, View} from 'react-native';
import type {FailedPage} from '@/core/actions/queueActions';
import type {AnswerQueueItem} from '@/core/records/answer';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import HeaderComponent from '@/ui/components/headers/HeaderComponent';
import {Spinner} from '@/ui/components/layout/Spinner';
import {palette} from '@/ui/theme/palette';
import {useTheme} from '@/ui/theme/useTheme';
import {FailedToUploadAnswerItem, FailedToUploadPageItem} from './failedItems';

export const FailedTabList = {Pages: 'Pages', Answers: 'Answers'} as const;
export type FailedTabList = keyof typeof FailedTabList;

type FailedToUploadListProps = {
  pages: FailedPage[];
  answers: AnswerQueueItem[];
  isSync: boolean;
  hasTabs: boolean;
  selectedTab: FailedTabList;
  selectTab: (tab: FailedTabList) => void;
  goBack: () => void;
};

const FailedCount = ({count}: {count: number}) => (
  <View accessible aria-label={`${count} failed`}>
    <Icon name="error-outline" size={28} color={palette.danger} />
    <View style={styles.badge}>
      <Text style={styles.count} maxFontSizeMultiplier={1}>
        {count}
      </Text>
    </View>
  </View>
);

const Tabs = ({
  selectedTab,
  selectTab,
}: Pick<FailedToUploadListProps, 'selectedTab' | 'selectTab'>) => {
  const {primary} = useTheme().colors;
  return (
    <View role="tablist" style={styles.tabs}>
      {Object.values(FailedTabList).map(tab => {
        const isSelected = tab === selectedTab;
        return (
          <Touchable
            key={tab}
            role="tab"
            aria-selected={isSelected}
            onPress={() => selectTab(tab)}
            style={[styles.tab, isSelected && {borderBottomColor: primary}]}
          >
            <Text style={styles.tabTitle}>{tab}</Text>
          </Touchable>
        );
      })}
    </View>
  );
};

/** What couldn't go up, each with its reason. */
export const FailedToUploadList = ({
  pages,
  answers,
  isSync,
  hasTabs,
  selectedTab,
  selectTab,
  goBack,
}: FailedToUploadListProps) => {
  const isPages = selectedTab === FailedTabList.Pages;
  return (
    <>
      <HeaderComponent
        title="Failed to upload"
        subTitle={selectedTab}
        disableOfflineIndicator
        goBack={goBack}
        rightComponent={
          isSync ? <Spinner /> : <FailedCount count={(isPages ? pages : answers).length} />
        }
      />
      {hasTabs && <Tabs selectedTab={selectedTab} selectTab={selectTab} />}
      {isPages ? (
        <FlatList
          key="pages"
          data={pages}
          keyExtractor={({page}) => String(page.pageId)}
          renderItem={({item}) => <FailedToUploadPageItem {...item} />}
        />
      ) : (
        <FlatList
          key="answers"
          data={answers}
          keyExtractor={({answer}) => `${answer.FormControlId}-${answer.CreatedOn}`}
          renderItem={({item}) => <FailedToUploadAnswerItem {...item.answerInfo} />}
        />
      )}
    </>
  );
};

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: -4,
    right: -8,
    minWidth: 18,
    paddingHorizontal: 4,
    borderRadius: 9,
    backgroundColor: palette.danger,
  },
  count: {fontSize: 12, lineHeight: 18, textAlign: 'center', color: '#fff'},
  tabs: {flexDirection: 'row', borderBottomWidth: 1, borderBottomColor: palette.line},
  tab: {
    flex: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
  tabTitle: {textTransform: 'uppercase'},
});
