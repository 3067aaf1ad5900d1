import {randomBytes} from 'node:crypto';
import {setPresentation} from '../rest/areas/workspace/presentation';
import type {Service} from '../service';

export type MediaState = Partial<Record<'audio' | 'video', {muted: boolean}>>;

/** Somebody in the room of a session's call. */
export type Member = {
  /** "11-4fa2c1": the user's id, and a part that is new for each stay. The recorder's begins with "recorder_". */
  id: string;
  userId: number | null;
  name: string;
  role: 'moderator' | 'participant';
  tracks: MediaState;
  /** Set for played participants: each client draws what their camera would show. */
  played?: {zoom: number; isLit: boolean};
  say(message: object): void;
};

/** A call without people ends after so long. */
const emptyRoomLasts = 60_000;

export const createMemberId = (userId: number) => `${userId}-${randomBytes(3).toString('hex')}`;

/** What the others may know of a member. */
const describe = ({id, name, role, tracks, played}: Member) => ({
  id,
  name,
  role,
  tracks,
  played,
});

/** The rooms of the running calls, by session. A member is in the room from `enter` to `leave`. */
export const createRooms = (service: () => Service) => {
  const rooms = new Map<number, Map<string, Member>>();
  const ends = new Map<number, NodeJS.Timeout>();

  const membersOf = (contentId: number) => [...(rooms.get(contentId)?.values() ?? [])];

  const tell = (contentId: number, message: object, except?: string) => {
    for (const member of membersOf(contentId)) {
      if (member.id !== except) {
        member.say(message);
      }
    }
  };

  const endSoon = (contentId: number) => {
    const {world} = service();
    const end = setTimeout(() => {
      if (service().world === world && world.workspace.presenters.has(contentId)) {
        setPresentation(service(), contentId, null);
      }
    }, emptyRoomLasts);
    ends.set(contentId, end.unref());
  };

  /** Tells a member who is there: on the way in, and after a lost connection. */
  const greet = (contentId: number, member: Member) => {
    const others = membersOf(contentId).filter(({id}) => id !== member.id);
    member.say({joined: others.map(describe)});
  };

  return {
    membersOf,
    tell,
    greet,

    enter: (contentId: number, member: Member) => {
      clearTimeout(ends.get(contentId));
      const replaced = membersOf(contentId).filter(
        ({userId, id}) => userId !== null && userId === member.userId && id !== member.id,
      );
      rooms.set(contentId, new Map([...membersOf(contentId), member].map(one => [one.id, one])));
      // A user who joins on a second device takes the place of the first one: the call shows each user once.
      for (const other of replaced) {
        rooms.get(contentId)?.delete(other.id);
        other.say({kicked: true});
      }
      greet(contentId, member);
      tell(contentId, {arrived: describe(member)}, member.id);
      // Afterwards: the call ends for everybody when its presenter is gone.
      for (const {id} of replaced) {
        tell(contentId, {left: id}, member.id);
      }
    },

    leave: (contentId: number, id: string) => {
      const member = rooms.get(contentId)?.get(id);
      if (member) {
        rooms.get(contentId)?.delete(id);
        tell(contentId, {left: id});
        // A phone without a network can't say itself that it has left.
        if (member.userId !== null) {
          service().phones.leave(contentId, member.userId);
        }
        if (membersOf(contentId).every(({played, userId}) => played || userId === null)) {
          endSoon(contentId);
        }
      }
    },

    /** The world begins anew. */
    forget: () => {
      for (const end of ends.values()) {
        clearTimeout(end);
      }
      rooms.clear();
    },
  };
};

export type Rooms = ReturnType<typeof createRooms>;
