/*
 * Searches users while the text is typed and hands the picked one to onSelect. Each change of the
 * text starts an effect that waits, asks the service and stores the reply together with the text
 * it belongs to. Loading has no flag of its own but follows from comparing that text with the
 * field.
 */
import {useEffect, useState} from 'react';
import {FlatList, StyleSheet, View} from 'react-native';
import {Input} from '@/ui/components/inputs';
import {EmptyListText} from '@/ui/components/layout/EmptyListText';
import {Spinner} from '@/ui/components/layout/Spinner';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import type {FoundUser} from '@/users/search';
import {SearchUserModalItem} from '@/users/search/SearchUserModalItem';
import {usersRequests} from '@/users/usersRequests';

/** Spares the service a search for each letter. */
const TYPING_PAUSE = 100;

type Answer = {
  /** What was searched for; another text in the field still waits for its own answer. */
  text: string;
  users: FoundUser[];
  /**
   * A later success replaces the whole answer and so drops this mark.
   */
  hasFailed?: boolean;
};

type UserSearchProps = {onSelect: (user: FoundUser) => void};

/** Finds one user of the tenant. Strangers, whom other searches offer by their address, can't own anything. */
export const UserSearch = ({onSelect}: UserSearchProps) => {
  const apiFetch = useApiFetch();
  const [text, setText] = useState('');
  const [answer, setAnswer] = useState<Answer>({text: '', users: []});

  useEffect(() => {
    // An empty field asks nothing. The former answer stays in the state, but the list hides it.
    if (text === '') {
      return;
    }
    // Belongs to this run of the effect alone, so a slow reply for "an" can't overwrite the one
    // for "ann".
    let isLatest = true;
    const search = async () => {
      // Success and failure both become a value: a failed request counts as an empty list with
      // hasFailed set.
      const found: Omit<Answer, 'text'> = await apiFetch(
        usersRequests.getUsersRequest(text.trim()),
      ).then(
        ({data}) => ({users: data as FoundUser[]}),
        () => ({users: [], hasFailed: true}),
      );
      if (isLatest) {
        // Keeps the text as typed, although the request is sent trimmed. With the trimmed one
        // stored, "ann " would never equal the field and the spinner would stay.
        setAnswer({text, ...found});
      }
    };
    const timer = setTimeout(search, TYPING_PAUSE);
    // Runs before the effect of the next text and on unmount: a waiting search is cancelled, one
    // under way is ignored.
    return () => {
      isLatest = false;
      clearTimeout(timer);
    };
  }, [text, apiFetch]);

  // True from the first letter on, the pause included. After an answer for "an", typing "ann"
  // keeps the old rows above the spinner until the new answer comes.
  const isLoading = text !== '' && text !== answer.text;
  const emptyText = answer.hasFailed
    ? 'Cannot load users. Please try later.'
    : 'No users have been found';
  return (
    <View style={styles.area}>
      <Input
        autoFocus
        role="searchbox"
        enterKeyHint="search"
        autoCorrect={false}
        rightIcon="magnify"
        placeholder="Search name or email"
        isErrorMessageAvailable={false}
        value={text}
        onChangeText={setText}
        containerStyle={styles.field}
      />
      <FlatList
        data={text === '' ? [] : answer.users}
        keyExtractor={({Id}) => String(Id)}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
        renderItem={({item}) => (
          <SearchUserModalItem
            user={item}
            isSelected={false}
            isMultiselect={false}
            actionName="Make an Owner"
            onPick={onSelect}
          />
        )}
        ListEmptyComponent={
          text === '' || isLoading ? undefined : <EmptyListText text={emptyText} />
        }
        ListFooterComponent={isLoading ? <Spinner style={styles.spinner} /> : undefined}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  area: {flex: 1},
  field: {paddingHorizontal: 16, paddingVertical: 8},
  list: {width: '100%', maxWidth: 600, alignSelf: 'center'},
  spinner: {padding: 20},
});
