import {StyleSheet, View} from 'react-native';
import {DefaultErrorMessage, ErrorMessageWithRetry} from '../../components/errors';
import {EmptyListText} from '../../components/layout/EmptyListText';
import {ListFooter} from '../../components/layout/ListFooter';
import {Processing} from '../../components/layout/Processing';
import {story} from '../story';

export const stateStories = [
  story({
    name: 'ErrorMessages',
    args: {message: 'The list could not be loaded.'},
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
