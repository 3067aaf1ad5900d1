/*
 * Connects the list of attendees with the search that adds to it. The parent owns the list:
 * removing and adding both compute a new array from the current prop, report it and then show a
 * message. The only state here is whether the search is open.
 */
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {showAlert} from '@/platform/alert';
import {useToggle} from '@/ui/hooks/useToggle';
import type {FoundUser} from '@/users/search';
import {CalendarAttachParticipant} from './CalendarAttachParticipant';
import {CalendarSearchUserModalContainer} from './CalendarSearchUserModalContainer';

/**
 * Found users are added whole, so at run time an entry may carry more fields than these three.
 */
export type Participant = Pick<FoundUser, 'Id' | 'Name' | 'Email'>;

type CalendarAttachParticipantContainerProps = {
  /**
   * Each change starts from this prop, so the parent has to pass back the list it was given before
   * the next change, or that change is lost.
   */
  currentParticipants: Participant[];
  onChangeParticipants: (participants: Participant[]) => void;
};

/** Whom an event is for, beside the user who plans it. */
export const CalendarAttachParticipantContainer = ({
  currentParticipants,
  onChangeParticipants,
}: CalendarAttachParticipantContainerProps) => {
  const userId = useAppSelector(currentUserIdSelector);
  const [isSearching, openSearch, closeSearch] = useToggle();
  // Hidden from the search together with the user's own id: with attendees 4 and 9 and user 2, the
  // search leaves out 4, 9 and 2.
  const ids = currentParticipants.map(({Id}) => Id);
  return (
    <>
      <CalendarAttachParticipant
        participants={currentParticipants}
        onAdd={() => openSearch()}
        onRemove={({Id, Name}) => {
          onChangeParticipants(currentParticipants.filter(participant => participant.Id !== Id));
          showAlert('', `${Name} has been successfully removed from participants`);
        }}
      />
      <CalendarSearchUserModalContainer
        title="Add Attendees"
        isVisible={isSearching}
        isMultiselect
        excludedUsersIds={userId === undefined ? ids : [...ids, userId]}
        onSelectUser={users => {
          // Nothing here checks for duplicates. That nobody is added twice rests on the excluded
          // ids above.
          onChangeParticipants([...currentParticipants, ...users]);
          showAlert('', 'Successfully added to participants');
        }}
        close={closeSearch}
      />
    </>
  );
};
