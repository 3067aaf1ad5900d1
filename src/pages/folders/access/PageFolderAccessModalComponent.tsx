/*
 * Draws the dialog in which the user chooses who may open a folder: three radio rows, a searchable
 * list of people and a Save button. The choice, the search text and the selection live with the
 * parent; presses go up through callbacks and come back as new props.
 * PageFolderAccessModalComponent supplies the frame, the bottom inset and the loading state around
 * Content. The people appear only while AccessType.MultimpleUsers is chosen.
 */
import {FlatList, StyleSheet, View} from 'react-native';
import {RaisedButton} from '@/ui/components/buttons';
import HeaderComponent from '@/ui/components/headers';
import {SearchBox} from '@/ui/components/inputs';
import {ColumnView} from '@/ui/components/layout/ColumnView';
import {EmptyListText} from '@/ui/components/layout/EmptyListText';
import {LoadingView} from '@/ui/components/layout/LoadingView';
import {PageModal} from '@/ui/components/sheets';
import {BaseListItem} from '@/ui/components/sheets/BaseListItem';
import {useInsets} from '@/ui/theme/useInsets';
import {AccessType, type PageFolderUser} from './folderAccess';
import {PageFolderAccessModalUser} from './PageFolderAccessModalUser';

type PageFolderAccessModalComponentProps = {
  isVisible: boolean;
  isLoading: boolean;
  isSaveButtonDisabled: boolean;
  searchText: string;
  changeSearchText: (text: string) => void;
  /** Nothing when the folder's rights didn't come. */
  selectedAccessType?: AccessType;
  selectAccessType: (accessType: AccessType) => void;
  usersList: PageFolderUser[];
  /**
   * May hold ids that the search has hidden, so don't expect each of them in usersList.
   */
  selectedUserIds: ReadonlySet<number>;
  toggleSelectedUser: (userId: number) => void;
  onPressSave: () => void;
  onClose: () => void;
};

/**
 * The rows appear in this order. accessType is also their key, so a value may stand here only
 * once.
 */
const choices = [
  {accessType: AccessType.Public, title: 'Everyone in the session'},
  {accessType: AccessType.OnlyOwner, title: 'Visible for me'},
  {accessType: AccessType.MultimpleUsers, title: 'Select users that have access'},
];

/**
 * The View around the people keeps its flex of 1 even when it is empty, which holds Save at the
 * bottom for each choice. keyboardShouldPersistTaps lets a single tap select a person while the
 * keyboard is open; by default that tap would only close the keyboard.
 */
const Content = (props: PageFolderAccessModalComponentProps) => (
  <ColumnView>
    <View role="radiogroup" aria-label="Access type">
      {choices.map(({accessType, title}) => {
        // Without loaded rights selectedAccessType is undefined, so no row is checked and all are
        // disabled. The disabled test compares with undefined because AccessType.Public is 0 and a
        // truthiness check would take it for missing.
        const isChosen = accessType === props.selectedAccessType;
        return (
          <BaseListItem
            key={accessType}
            role="radio"
            aria-checked={isChosen}
            accessibilityLabel={title}
            disabled={props.selectedAccessType === undefined}
            onPress={() => props.selectAccessType(accessType)}
          >
            <BaseListItem.CheckBox checked={isChosen} />
            <BaseListItem.Content>
              <BaseListItem.Title>{title}</BaseListItem.Title>
            </BaseListItem.Content>
          </BaseListItem>
        );
      })}
    </View>
    <View style={styles.people}>
      {props.selectedAccessType === AccessType.MultimpleUsers && (
        <>
          <SearchBox
            value={props.searchText}
            onChangeText={props.changeSearchText}
            placeholder="Search name or email"
            style={styles.search}
          />
          <FlatList
            data={props.usersList}
            keyExtractor={({id}) => String(id)}
            extraData={props.selectedUserIds}
            keyboardShouldPersistTaps="handled"
            renderItem={({item}) => (
              <PageFolderAccessModalUser
                user={item}
                isSelected={props.selectedUserIds.has(item.id)}
                toggleSelectedUser={props.toggleSelectedUser}
              />
            )}
            ListEmptyComponent={<EmptyListText text="Nobody was found" />}
          />
        </>
      )}
    </View>
    <RaisedButton
      title="Save"
      onPress={props.onPressSave}
      disabled={props.isSaveButtonDisabled}
      containerStyle={styles.save}
    />
  </ColumnView>
);

/**
 * The header's back button and the modal itself share onClose, so both ways out run the same
 * closing steps.
 */
export const PageFolderAccessModalComponent = (props: PageFolderAccessModalComponentProps) => {
  const {bottom} = useInsets();
  return (
    <PageModal aria-label="Access type" isVisible={props.isVisible} onClose={props.onClose}>
      <View style={[styles.screen, {paddingBottom: bottom}]}>
        <HeaderComponent title="Access type" goBack={props.onClose} disableOfflineIndicator />
        <LoadingView isLoading={props.isLoading}>
          <Content {...props} />
        </LoadingView>
      </View>
    </PageModal>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1},
  people: {flex: 1},
  search: {paddingHorizontal: 16, paddingVertical: 8},
  save: {margin: 16},
});
