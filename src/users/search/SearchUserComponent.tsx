/*
 * Draws the search field and the list of people below it, holding no state of its own. Text and
 * picks go up through callbacks, and come back as new props from the owner of the search. The same
 * getUserKey serves as row key and for looking up the selection, so both agree on who is who.
 */
import {FlatList, StyleSheet, View} from 'react-native';
import {SearchBox} from '@/ui/components/inputs';
import {EmptyListText} from '@/ui/components/layout/EmptyListText';
import {ListFooter} from '@/ui/components/layout/ListFooter';
import {palette} from '@/ui/theme/palette';
import {type FoundUser, getUserKey, type UserKey} from './foundUser';
import {SearchUserModalItem} from './SearchUserModalItem';

type SearchUserComponentProps = {
  text: string;
  autoFocus?: boolean;
  onChangeText: (text: string) => void;
  /**
   * Undefined before there is an answer; the list is then empty without the notice that nobody was
   * found.
   */
  users?: FoundUser[];
  /** Also of those who are left out, as the caller has them already. */
  isNobodyFound: boolean;
  /**
   * Holds back that notice and shows the loading footer, so an older empty result isn't taken for
   * the answer to the new text.
   */
  isSearching: boolean;
  selectedKeys: ReadonlySet<UserKey>;
  isMultiselect: boolean;
  actionName?: string;
  /**
   * Called by a row with its user; whether that adds, removes or replaces is decided by the owner.
   */
  onPick: (user: FoundUser) => void;
};

export const SearchUserComponent = ({
  text,
  autoFocus,
  onChangeText,
  users,
  isNobodyFound,
  isSearching,
  selectedKeys,
  isMultiselect,
  actionName,
  onPick,
}: SearchUserComponentProps) => (
  <View style={styles.panel}>
    <SearchBox
      placeholder="Search name or email"
      value={text}
      autoFocus={autoFocus}
      onChangeText={onChangeText}
      style={styles.field}
    />
    <FlatList
      data={users}
      extraData={selectedKeys}
      keyboardShouldPersistTaps="handled"
      keyExtractor={user => String(getUserKey(user))}
      ListEmptyComponent={
        isNobodyFound && !isSearching ? (
          <EmptyListText text="No users have been found" />
        ) : undefined
      }
      ListFooterComponent={<ListFooter isLoading={isSearching} />}
      renderItem={({item}) => (
        <SearchUserModalItem
          user={item}
          isSelected={selectedKeys.has(getUserKey(item))}
          isMultiselect={isMultiselect}
          actionName={actionName}
          onPick={onPick}
        />
      )}
    />
  </View>
);

const styles = StyleSheet.create({
  panel: {flex: 1, backgroundColor: palette.surface},
  field: {paddingHorizontal: 16},
});
