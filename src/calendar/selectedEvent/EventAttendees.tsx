import {StyleSheet} from 'react-native';
import Icon, {type CommunityGlyph, communityIcon} from '@/ui/components/display/Icon';
import {AttendeeStatusTypes} from '../records/calendarCodes';
import type {EventAttendee} from '../records/calendarRecords';
import {EventPerson} from './EventPerson';

type Look = {icon: CommunityGlyph; color: string; label: string};

const pending: Look = {icon: 'clock-outline', color: 'blue', label: 'Pending'};
const looks: Partial<Record<AttendeeStatusTypes, Look>> = {
  [AttendeeStatusTypes.Accepted]: {icon: 'check', color: 'green', label: 'Accepted'},
  [AttendeeStatusTypes.Declined]: {icon: 'close', color: 'red', label: 'Declined'},
};

/** Everybody who is invited, with their answers. */
export const EventAttendees = ({attendeeList}: {attendeeList: EventAttendee[]}) =>
  attendeeList.map(attendee => {
    const {icon, color, label} = looks[attendee.status] ?? pending;
    return (
      <EventPerson
        key={attendee.id}
        name={attendee.userName}
        email={attendee.userEmail}
        avatarUrl={attendee.userAvatarUrl}
        isAccountDeleted={attendee.userIsAccountDeleted}
        badge={
          <Icon
            {...communityIcon(icon)}
            size={15}
            color="#fff"
            accessibilityLabel={label}
            containerStyle={[styles.disc, {backgroundColor: color}]}
          />
        }
      />
    );
  });

const styles = StyleSheet.create({disc: {width: 20, height: 20, borderRadius: 10}});
