import {createSelector} from '@reduxjs/toolkit';
import type {RootState} from '@/core/store/rootReducer';
import {jitsiParticipantsSelector} from './conferenceSelectors';
import {currentUserIdSelector} from './userSelectors';

type ContentUser = RootState['currentContentUsers'][number];

/** A user of the open session as the participant lists show it. */
export type ParticipantUserEntry = {
  userId: number;
  /** Null while the user is not in the call. */
  participantId: string | null;
  user: ContentUser;
};

export const currentContentUsersSelector = (state: RootState) => state.currentContentUsers;

/** The signed-in user, the owner, who is in the call, and then the rest. */
export const paticipantUsersSelector = createSelector(
  currentContentUsersSelector,
  jitsiParticipantsSelector,
  currentUserIdSelector,
  (users, participants, currentUserId) => {
    let current: ParticipantUserEntry | undefined;
    let owner: ParticipantUserEntry | undefined;
    const inCall: ParticipantUserEntry[] = [];
    const rest: ParticipantUserEntry[] = [];
    for (const user of users) {
      if (user.IsDeleted) {
        continue;
      }
      const participantId = participants.get(user.Id)?.id ?? null;
      const entry = {userId: user.Id, participantId, user};
      if (user.Id === currentUserId) {
        current = entry;
      } else if (user.IsOwner) {
        owner = entry;
      } else {
        (participantId ? inCall : rest).push(entry);
      }
    }
    return [current, owner, ...inCall, ...rest].filter(entry => entry !== undefined);
  },
);

export const onlinePaticipantUsersSelector = createSelector(paticipantUsersSelector, entries =>
  entries.filter(({participantId}) => participantId),
);
