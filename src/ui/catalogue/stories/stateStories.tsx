/*
 * Catalogue entries for what a list shows when it has no ordinary content to show, and for the
 * pull that reloads it. Only the refreshing list keeps state: a pull sets a flag, the flag goes
 * back into the control, and a timer clears it. The other entries draw their controls with fixed
 * props or with the story's arguments.
 */
import {useState} from 'react';
import {FlatList, StyleSheet, View} from 'react-native';
import {PullToRefresh} from '@/platform/pullToRefresh';
import {DefaultErrorMessage, ErrorMessageWithRetry} from '../../components/errors';
import {EmptyListText} from '../../components/layout/EmptyListText';
import {ListFooter} from '../../components/layout/ListFooter';
import {Processing} from '../../components/layout/Processing';
import {BaseListItem} from '../../components/sheets';
import {type LogAction, story} from '../story';

const RefreshedList = ({log}: {log: LogAction}) => {
  const [isRefreshing, setIsRefreshing] = useState(false);
  // Nothing is loaded here, so the timer alone ends the refresh, after a second. Without it the
  // flag would stay true.
  const refresh = () => {
    log('Refresh');
    setIsRefreshing(true);
    setTimeout(() => setIsRefreshing(false), 1000);
  };
  // The rows run from "Row 1" to "Row 30". `String` makes each text its own key, which holds only
  // while the texts differ.
  return (
    <View style={styles.page}>
      <PullToRefresh isRefreshing={isRefreshing} onRefresh={refresh}>
        {refreshControl => (
          <FlatList
            data={Array.from({length: 30}, (_, index) => `Row ${index + 1}`)}
            keyExtractor={String}
            refreshControl={refreshControl}
            renderItem={({item}) => (
              <BaseListItem bottomDivider>
                <BaseListItem.Title>{item}</BaseListItem.Title>
              </BaseListItem>
            )}
          />
        )}
      </PullToRefresh>
    </View>
  );
};

export const stateStories = [
  story({name: 'PullToRefresh', render: (_, log) => <RefreshedList log={log} />}),
  story({
    name: 'ErrorMessages',
    args: {message: 'The list could not be loaded.'},
    // The argument reaches the message with the retry button only; the default one takes no text.
    render: ({message}, log) => (
      <View style={styles.page}>
        <DefaultErrorMessage />
        <ErrorMessageWithRetry message={message} onRety={() => log('Retry')} />
      </View>
    ),
  }),
  story({
    name: 'Loading',
    render: () => (
      <View style={styles.page}>
        <Processing />
        <EmptyListText text="There is nothing here yet" />
        <ListFooter isLoading />
      </View>
    ),
  }),
];

const styles = StyleSheet.create({page: {flex: 1, width: '100%', gap: 1}});
