/*
 * Shows the attendees of an event as rows with name, email and a button to remove them, and below
 * them a button to add more. It keeps no state: both buttons only report to the parent, which
 * passes a new list.
 */
import {StyleSheet, View} from 'react-native';
import {OutlineButton, RaisedButton} from '@/ui/components/buttons';
import {BaseListItem} from '@/ui/components/sheets';
import {FieldLabel} from '../form/FieldLabel';
import type {Participant} from './CalendarAttachParticipantContainer';

type CalendarAttachParticipantProps = {
  participants: Participant[];
  onAdd: () => void;
  /**
   * Gets the whole participant, as the parent needs the Id to filter by and the Name for its
   * message.
   */
  onRemove: (participant: Participant) => void;
};

/**
 * Rows are keyed by Id, so no Id may occur twice in the list. Each button's label includes the
 * name, since "Remove" alone would sound the same in every row.
 */
export const CalendarAttachParticipant = ({
  participants,
  onAdd,
  onRemove,
}: CalendarAttachParticipantProps) => (
  <View style={styles.block}>
    <FieldLabel text="Attendees" />
    {participants.map(participant => (
      <BaseListItem key={participant.Id} bottomDivider containerStyle={styles.row}>
        <BaseListItem.Content>
          <BaseListItem.Title>{participant.Name}</BaseListItem.Title>
          <BaseListItem.Subtitle>{participant.Email}</BaseListItem.Subtitle>
        </BaseListItem.Content>
        <RaisedButton
          title="Remove"
          accessibilityLabel={`Remove ${participant.Name}`}
          onPress={() => onRemove(participant)}
        />
      </BaseListItem>
    ))}
    <OutlineButton title="Add Attendees" onPress={onAdd} />
  </View>
);

const styles = StyleSheet.create({
  block: {gap: 6, marginBottom: 16},
  row: {paddingHorizontal: 0},
});
