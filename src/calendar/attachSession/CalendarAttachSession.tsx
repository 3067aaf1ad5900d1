import {StyleSheet, View} from 'react-native';
import {SessionCreatorContainer} from '@/sessions/creation/SessionCreatorContainer';
import {SessionSearchModalItemContainer} from '@/sessions/search/SessionSearchModalItemContainer';
import type {SessionListEntry} from '@/sessions/state/sessionListRecords';
import {OutlineButton} from '@/ui/components/buttons';
import {Spinner} from '@/ui/components/layout/Spinner';
import {FieldLabel} from '../form/FieldLabel';

type CalendarAttachSessionProps = {
  sessionName: string;
  session: SessionListEntry | null;
  /** A created one is on its way. */
  isAwaitingSession: boolean;
  isAbleToCreateSession: boolean;
  onStartCreating: () => void;
  onCreate: (contentId?: number, isActive?: boolean) => void;
  onSearch: () => void;
  onRemove: () => void;
};

export const CalendarAttachSession = ({
  sessionName,
  session,
  isAwaitingSession,
  isAbleToCreateSession,
  onStartCreating,
  onCreate,
  onSearch,
  onRemove,
}: CalendarAttachSessionProps) => (
  <View style={styles.block}>
    <FieldLabel text={sessionName} />
    {session && (
      <View style={styles.session}>
        <SessionSearchModalItemContainer
          session={session}
          iconButtonName="close"
          onButtonPress={onRemove}
        />
      </View>
    )}
    {isAwaitingSession && <Spinner />}
    {!session && !isAwaitingSession && (
      <View style={styles.buttons}>
        {isAbleToCreateSession && (
          <SessionCreatorContainer
            onCreate={onCreate}
            render={(createSession, isCreating) => (
              <OutlineButton
                title="Create new"
                onPress={() => {
                  onStartCreating();
                  createSession();
                }}
                loading={isCreating}
                containerStyle={styles.button}
              />
            )}
          />
        )}
        <OutlineButton title="Attach existing" onPress={onSearch} containerStyle={styles.button} />
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  block: {gap: 6},
  // The card brings its own margin at the left.
  session: {marginLeft: -16},
  buttons: {flexDirection: 'row', gap: 10},
  button: {flex: 1},
});
