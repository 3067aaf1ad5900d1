import type {Service} from '../../../service';

/** Somebody else takes the user out of the session. */
export const removeParticipant = ({world, hub}: Service, contentId: number, userId: number) => {
  const session = world.sessions.find(({id}) => id === contentId);
  const participant = session?.participants.find(one => one.userId === userId);
  if (participant) {
    // The others still see the name beside what was said and done.
    participant.isDeleted = true;
    hub.send('onRemoveUserFromContent', [contentId, userId]);
  }
};
