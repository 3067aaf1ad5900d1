import {FlatList, StyleSheet} from 'react-native';
import HeaderComponent from '@/ui/components/headers/HeaderComponent';
import {Input} from '@/ui/components/inputs';
import {EmptyListText} from '@/ui/components/layout/EmptyListText';
import {ListFooter} from '@/ui/components/layout/ListFooter';
import {ActionSheet, ActionSheetItem, PageModal} from '@/ui/components/sheets';
import {useInsets} from '@/ui/theme/useInsets';
import type {SessionListEntry} from '../state/sessionListRecords';
import {SessionSearchModalItemContainer} from './SessionSearchModalItemContainer';

export type SessionSearchModalProps = {
  isSearchSessionModalVisible: boolean;
  onCloseSearchSessionModal: () => void;
  sessionsList: SessionListEntry[];
  isSearching: boolean;
  searchSessionText: string;
  onChangeSearchSessionText: (text: string) => void;
  onAddSession: (session: SessionListEntry) => void;
  isFiltering: boolean;
  toggleFiltering: () => void;
  /** The tenant's words for one session and for many. */
  sessionName: string;
  sessionsName: string;
};

/** A page on which the user finds a session and hands it to the screen below. */
export const SessionSearchModal = ({
  isSearchSessionModalVisible,
  onCloseSearchSessionModal,
  sessionsList,
  isSearching,
  searchSessionText,
  onChangeSearchSessionText,
  onAddSession,
  isFiltering,
  toggleFiltering,
  sessionName,
  sessionsName,
}: SessionSearchModalProps) => {
  const {bottom} = useInsets();
  return (
    <PageModal
      aria-label={`Attach ${sessionName}`}
      isVisible={isSearchSessionModalVisible}
      onClose={onCloseSearchSessionModal}
    >
      <HeaderComponent
        title={`Attach ${sessionName}`}
        applyTitleFormating={false}
        goBack={onCloseSearchSessionModal}
        rightComponent={
          <ActionSheet sheetHeaderTitle="Filters" iconProps={{accessibilityLabel: 'Filters'}}>
            <ActionSheetItem
              title="Selected users only"
              icon={{
                type: 'material-community',
                name: isFiltering ? 'checkbox-marked' : 'checkbox-blank-outline',
              }}
              onPress={toggleFiltering}
            />
          </ActionSheet>
        }
      />
      <Input
        role="searchbox"
        enterKeyHint="search"
        autoFocus
        autoCorrect={false}
        rightIcon="magnify"
        placeholder={`Search ${sessionName}`}
        isErrorMessageAvailable={false}
        value={searchSessionText}
        onChangeText={onChangeSearchSessionText}
        containerStyle={styles.search}
      />
      <FlatList
        data={sessionsList}
        keyExtractor={({id}) => String(id)}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{paddingBottom: bottom}}
        ListEmptyComponent={
          isSearching ? undefined : <EmptyListText text={`No ${sessionsName} have been found`} />
        }
        ListFooterComponent={<ListFooter isLoading={isSearching} />}
        renderItem={({item}) => (
          <SessionSearchModalItemContainer
            session={item}
            iconButtonName="plus"
            onButtonPress={onAddSession}
          />
        )}
      />
    </PageModal>
  );
};

const styles = StyleSheet.create({search: {paddingHorizontal: 16, paddingVertical: 8}});
