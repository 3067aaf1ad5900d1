import {memo} from 'react';
import {StyleSheet} from 'react-native';
import {onlinePaticipantUsersSelector} from '@/core/selectors/usersSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Text from '@/ui/components/display/Text';
import {GridContainer} from './GridContainer';
import {ParticipantGridItemContainer} from './ParticipantGridItemContainer';

/** More cells would be too small to know a face. */
const MAX_RENDER_COUNT = 9;

/** Everybody in the call. `onRestParticipantsPress` shows those who find no room. */
export const ParticipantGridContainer = memo(
  ({onRestParticipantsPress}: {onRestParticipantsPress: () => void}) => (
    <GridContainer
      items={useAppSelector(onlinePaticipantUsersSelector)}
      maxRenderCount={MAX_RENDER_COUNT}
      keyExtractor={({userId}) => String(userId)}
      renderItem={({user, participantId}) => (
        <ParticipantGridItemContainer user={user} participantId={participantId} />
      )}
      renderRestItems={({user, participantId}, count) => (
        <>
          <ParticipantGridItemContainer user={user} participantId={participantId} isCovered />
          <Touchable
            accessibilityLabel={`${count}+ Show everybody in the call`}
            onPress={onRestParticipantsPress}
            style={[StyleSheet.absoluteFill, styles.banner]}
          >
            <Text style={styles.count}>{count}+</Text>
          </Touchable>
        </>
      )}
    />
  ),
);

const styles = StyleSheet.create({
  banner: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'hsla(0, 1%, 17%, 0.72)',
  },
  count: {fontSize: 32, fontWeight: '700', color: '#fff'},
});
