import {FlatList, StyleSheet} from 'react-native';
import {onlinePaticipantUsersSelector} from '@/core/selectors/usersSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {ParticipantInfoContainer} from './ParticipantInfoContainer';

/** Everybody in the call, a row each. */
export const ParticipantListContainer = () => (
  <FlatList
    data={useAppSelector(onlinePaticipantUsersSelector)}
    keyExtractor={({userId}) => String(userId)}
    renderItem={({item}) => (
      <ParticipantInfoContainer user={item.user} participantId={item.participantId} />
    )}
    contentContainerStyle={styles.list}
  />
);

const styles = StyleSheet.create({list: {paddingVertical: 8}});
