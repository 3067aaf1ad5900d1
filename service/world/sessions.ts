/*
 * Makes the seed sessions of the world: hand-written special cases, numbered series of ordinary
 * ones and visits, and deleted ones. All of them go through session(), which fills in the
 * defaults, puts the owner first among the participants and lets the given fields override the
 * rest. createSessions joins the groups into one list. Each group has its own range of ids, and
 * these must not meet. Dates count back from the moment of the call.
 */
import {sessionRole} from './sessionRoles';
import type {Participant, Session} from './types';

/**
 * User ids. tracking.ts and training.ts repeat 11 and 12 for the same two users, so a change here
 * has to be made there too.
 */
const [ann, ben, maria, tuan, gus, olga, petra] = [11, 12, 13, 14, 15, 16, 18];
/**
 * In milliseconds. A session is 47 minutes older for each step of its id, so 101 is 4747 minutes
 * old, a little over three days. The remainder by 100,000 starts the count again for the deleted
 * ones: 900,001 is 47 minutes old, not some eighty years.
 */
const minute = 60_000;

/**
 * The owner doesn't belong in others, since session() adds them itself. Giving participants
 * directly replaces the whole list that is built from the owner and others.
 */
type Seed = Partial<Session> & {others?: [userId: number, role: number][]};

/** Younger the lower its place in the list is. */
const session = (
  id: number,
  tenantId: number,
  name: string,
  ownerId: number,
  {others = [], ...more}: Seed = {},
): Session => ({
  id,
  tenantId,
  name,
  ownerId,
  createdOn: new Date(Date.now() - (id % 100_000) * 47 * minute).toISOString(),
  thumbnailPath: null,
  isActive: true,
  contentStatus: 0,
  activations: 1,
  participants: [[ownerId, sessionRole.owner] as const, ...others].map(
    ([userId, role]): Participant => ({userId, role, isDeleted: false}),
  ),
  folderIds: [],
  isDeleted: false,
  ...more,
});

/**
 * Gives a part of a seed, to be spread among other fields or passed as the whole seed. Without it
 * the thumbnail stays null, as in session 110.
 */
const picture = (name: string) => ({thumbnailPath: `/files/sessions/${name}.jpg`});
const {collaborator, viewer, guest} = sessionRole;

/** Every state and right that the sessions list tells apart, once. */
const special = (): Session[] => [
  session(101, 1, 'Roof survey, Gable Street 4', ann, {
    ...picture('roof-tiles'),
    others: [[ben, collaborator]],
  }),
  session(102, 1, 'Solar panels, Ridge Road 12', ben, {
    ...picture('roof-solar'),
    others: [[ann, collaborator]],
  }),
  session(103, 1, 'Chimney crack, Mill Lane 7', ann, {
    ...picture('chimney'),
    others: [
      [ben, collaborator],
      [tuan, viewer],
      [gus, guest],
    ],
  }),
  session(104, 1, 'Gutter, never opened', ann, {
    ...picture('gutter'),
    isActive: false,
    activations: 0,
  }),
  session(105, 1, 'Boiler, run out once', ann, {...picture('boiler'), isActive: false}),
  session(106, 1, 'Facade, run out three times', ann, {
    ...picture('facade'),
    isActive: false,
    activations: 3,
  }),
  session(107, 1, 'Dormer, asked to open again', ann, {
    ...picture('roof-tiles'),
    isActive: false,
    activations: 3,
    contentStatus: 1,
  }),
  session(108, 1, 'Skylight, turned down', ann, {
    ...picture('roof-solar'),
    isActive: false,
    activations: 3,
    contentStatus: 2,
  }),
  session(109, 1, "Ben's garage roof, run out", ben, {
    ...picture('gutter'),
    isActive: false,
    others: [[ann, viewer]],
  }),
  session(
    110,
    1,
    'A very long name without a picture: storm damage at the school in Upper Ridgeton, second visit with the insurer',
    ann,
    {others: [[ben, collaborator]]},
  ),
  session(111, 1, 'Barn of Petra, who has left', petra, {
    ...picture('facade'),
    others: [
      [ann, collaborator],
      [ben, viewer],
    ],
  }),
  session(112, 1, 'Church tower, as a guest', ben, {
    ...picture('chimney'),
    others: [
      [ann, guest],
      [gus, guest],
    ],
  }),
  session(113, 1, 'Balcony, Elm Row 3', ann, picture('facade')),
  session(201, 2, 'First visit, Mrs Adler', ann, {
    ...picture('living-room'),
    others: [
      [maria, collaborator],
      [tuan, viewer],
    ],
  }),
  session(202, 2, 'Blood pressure, Mr Keita', maria, {
    ...picture('blood-pressure'),
    others: [
      [ann, collaborator],
      [olga, guest],
    ],
  }),
  session(203, 2, 'Medicine box, Mrs Lund', olga, {
    ...picture('medicine'),
    others: [[maria, viewer]],
  }),
  session(204, 2, 'Walking aid, run out', ann, {...picture('walking-aid'), isActive: false}),
  session(205, 2, 'Stairs, Mr Osei', ann, picture('walking-aid')),
  session(301, 3, 'Evening call, Mr Brandt', maria, {
    ...picture('living-room'),
    others: [[ann, collaborator]],
  }),
  session(302, 3, 'Wound check, Mrs Ferri', ann, {
    ...picture('medicine'),
    others: [
      [maria, collaborator],
      [olga, viewer],
    ],
  }),
];

const count = (length: number) => Array.from({length}, (_, index) => index);

const clients = [
  'Mrs Adler',
  'Mr Keita',
  'Mrs Lund',
  'Mr Osei',
  'Mrs Ferri',
  'Mr Brandt',
  'Mrs Novak',
];
/**
 * Four rounds and seven clients have no common factor, so stepping through both gives 28 different
 * pairs. Index 28 would be "Morning round, Mrs Adler" again, which is why names from there on get
 * their index added.
 */
const rounds = ['Morning round', 'Lunch', 'Evening call', 'Weekend visit'];

/** Where the home page's lists come from: Ann's and Maria's in turn, and one that Ann only reviews. */
export const visits = (length = 28): Session[] =>
  count(length).map(index => {
    const [owner, other] = index % 2 ? [maria, ann] : [ann, maria];
    const name = `${rounds[index % rounds.length]}, ${clients[index % clients.length]}`;
    // Ids run from 310 to 337 by default and would reach those of the ordinary sessions at a
    // length above 690. The reviewer's place, index 5, has to stay odd: there Maria owns the
    // session and Ann is the other one.
    return session(310 + index, 3, index < 28 ? name : `${name} (${index})`, owner, {
      ...picture(['living-room', 'medicine', 'walking-aid', 'blood-pressure'][index % 4]),
      others: [[other, index === 5 ? sessionRole.reviewer : collaborator]],
    });
  });

const works = ['Roof survey', 'Gutter', 'Solar panels', 'Chimney', 'Facade', 'Boiler'];
/**
 * In the same order as works, because ordinary() picks the name and the picture with one index.
 */
const pictures = ['roof-tiles', 'gutter', 'roof-solar', 'chimney', 'facade', 'boiler'];
const streets = [
  'Gable Street',
  'Ridge Road',
  'Mill Lane',
  'Slate Hill',
  'Harbour View',
  'Elm Row',
];
/**
 * Seven roles are left. ordinary() uses them at every third index, and as 3 and 7 have no common
 * factor, indexes 0 to 18 already show Ann in each of them.
 */
const roles = Object.values(sessionRole).filter(role => role !== sessionRole.owner);
const folders = [601, 602, 603, 604, 605];

/** The everyday ones: Ann's and Ben's in turn, each fifth in a folder, each ninth run out. */
const ordinary = (index: number): Session => {
  // Indexes 0, 3, 6 and so on are Ben's, with Ann in a changing role. The two between are Ann's,
  // with Ben as collaborator.
  const isAnns = index % 3 !== 0;
  const kind = index % works.length;
  const street = streets[Math.floor(index / works.length) % streets.length];
  // Index 45 gives session 1045, "Chimney, Ridge Road 46": work 3, street 7 % 6 = 1. It is Ben's,
  // with Ann as viewer (45 % 7 = 3), run out because 9 divides 45, and in folder 605 (45 / 5 = 9,
  // 9 % 5 = 4). The division by 5 is made only where it leaves a whole number, so it can serve as
  // an index.
  return session(1000 + index, 1, `${works[kind]}, ${street} ${index + 1}`, isAnns ? ann : ben, {
    ...picture(pictures[kind]),
    others: isAnns ? [[ben, collaborator]] : [[ann, roles[index % roles.length]]],
    isActive: index % 9 !== 0,
    folderIds: index % 5 === 0 ? [folders[(index / 5) % folders.length]] : [],
  });
};

/**
 * Their ids start at 900,000, so more than 100 of them would run into 900,100 below.
 */
const deletedCount = 60;

/**
 * Only the session is marked as deleted, not its participants. roleIn doesn't look at that mark,
 * so Ann still counts as owner here.
 */
const deleted = (index: number): Session => ({
  ...session(
    900_000 + index,
    1,
    `Old ${works[index % works.length].toLowerCase()} ${index + 1}`,
    ann,
    {
      ...picture(pictures[index % pictures.length]),
      others: [[ben, viewer]],
      isDeleted: true,
    },
  ),
});

/** Ann sees so many sessions in the first tenant, those in folders included. */
export const createSessions = (wanted = 60): Session[] => {
  const known = special();
  // Ann takes part in all thirteen of these, and in each ordinary one, so the two together make up
  // the wanted number: 60 leaves 47 ordinary ones. With fewer than thirteen wanted, the slice cuts
  // the special ones and no ordinary ones are added.
  const roofs = known.filter(({tenantId}) => tenantId === 1);
  return [
    ...roofs.slice(0, wanted),
    ...count(Math.max(0, wanted - roofs.length)).map(ordinary),
    ...known.filter(({tenantId}) => tenantId !== 1),
    ...visits(),
    ...count(deletedCount).map(deleted),
    session(900_100, 1, "Ben's old shed", ben, {
      ...picture('gutter'),
      others: [[ann, collaborator]],
      isDeleted: true,
    }),
    session(900_101, 1, 'Old porch, turned down', ann, {
      ...picture('facade'),
      isActive: false,
      contentStatus: 2,
      isDeleted: true,
    }),
  ];
};
