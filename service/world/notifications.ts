/*
 * Makes the notifications of the sample world and picks those that a user still gets to see.
 * Helpers write seeds that carry an age in hours; these are then given ids, a user, a tenant and a
 * date. The selection works on a filtered copy, so sorting leaves the world's own list as it was.
 * It also looks at the invitations, so an answered one silences its notification without touching
 * it.
 */
import type {World} from './world';

/** `Type`: the kind of a notification. */
export const kind = {
  invitation: 0,
  adminApproval: 1,
  changeOwner: 2,
  shareContent: 3,
  notification: 4,
  reminder: 5,
  calendar: 6,
};

/** `NotificationType`: what has happened. */
export const happened = {
  invite: 100,
  chatMessage: 300,
  changeOwner: 600,
  approval: 700,
  shareContent: 800,
  alertOwner: 900,
  reviewContent: 1000,
  answerApproved: 1320,
  answerRejected: 1330,
  reminder: 1500,
  linkResult: 1800,
  trainingReminder: 1900,
  trainingAssigned: 1910,
};

export type Notification = {
  id: number;
  userId: number;
  tenantId: number;
  type: number;
  notificationType: number;
  description: string;
  /**
   * ISO time in UTC without the final Z. All have the same length, so comparing them as texts
   * sorts them by time.
   */
  updatedOn: string;
  contentId?: number;
  contentFormId?: number;
  /**
   * One sample has 0 here, which is not the same as having none; compare with undefined.
   */
  contentSharingId?: number;
  /** 0 created, 1 waits for an administrator, 2 rejected */
  contentStatus?: number;
  /**
   * Id of an entry in the world's invitations. Once that one is no longer waiting, this
   * notification is held back even while isDone is false. Without an id, only isDone decides.
   */
  invitationId?: number;
  /** What leads on from it. */
  data?: Record<string, unknown>;
  /**
   * Neither this nor isIgnored is set where nobody has answered, as when a date was only moved.
   */
  isAccepted?: boolean;
  isIgnored?: boolean;
  /** Accepted, rejected or seen: it is no longer told. */
  isDone: boolean;
};

/**
 * What differs from one to the next. The age stands in for the date, so that samples stay equally
 * old whenever the world is made.
 */
type Seed = Omit<Notification, 'id' | 'userId' | 'tenantId' | 'updatedOn' | 'isDone'> & {
  hoursAgo: number;
};

const [ann, ben, maria] = [11, 12, 13];
const [highroof, harbourcare, lakeside] = [1, 2, 3];
const hour = 3_600_000;
const roof = 101;

/**
 * The caller's data comes last and may replace Ben as the writer or turn TopicType into a text. It
 * is typed as a plain object, so the compiler does not notice a misspelt key.
 */
const chat = (description: string, hoursAgo: number, data: object, contentId = roof): Seed => ({
  type: kind.notification,
  notificationType: happened.chatMessage,
  description,
  hoursAgo,
  contentId,
  data: {ContentId: contentId, UserId: ben, ReceiverId: '', TopicType: 1, ...data},
});

/**
 * Both outcomes point to the same control of the same form; only the code 1320 or 1330 tells them
 * apart, besides text and age.
 */
const answer = (description: string, hoursAgo: number, isApproved: boolean): Seed => ({
  type: kind.notification,
  notificationType: isApproved ? happened.answerApproved : happened.answerRejected,
  description,
  hoursAgo,
  contentId: roof,
  // The service writes some ids as texts.
  data: {
    ContentId: String(roof),
    ContentFormId: '501',
    ControlId: '5101',
    SelectedTabs: '5110,5120',
  },
});

/**
 * The flag switches all parts together: a reminder has type 5, code 1900 and material 701, a new
 * assignment type 4, code 1910 and material 702.
 */
const training = (description: string, hoursAgo: number, isReminder: boolean): Seed => ({
  type: isReminder ? kind.reminder : kind.notification,
  notificationType: isReminder ? happened.trainingReminder : happened.trainingAssigned,
  description,
  hoursAgo,
  contentId: roof,
  data: {
    ContentId: roof,
    TrainingMaterialId: isReminder ? 701 : 702,
    ContentTrainingMaterialId: isReminder ? 801 : 802,
    ContentDescription: 'Roof survey, Gable Street 4',
    TrainingMaterialTitle: isReminder ? 'Safe on the ladder' : 'Reading a roof plan',
  },
});

/**
 * Takes the codes by name, so a wrong name does not compile. Any type goes with any event, though,
 * and the samples use that for a reminder with the event of an invitation.
 */
const informs = (
  type: keyof typeof kind,
  notificationType: keyof typeof happened,
  description: string,
  hoursAgo: number,
  more: Partial<Seed> = {},
): Seed => ({
  type: kind[type],
  notificationType: happened[notificationType],
  description,
  hoursAgo,
  ...more,
});

/** Each kind in each of its states, the youngest first. */
const everyKind = (): Seed[] => [
  chat('Ben Okafor wrote to everybody in "Roof survey, Gable Street 4"', 0.2, {TopicId: roof}),
  informs(
    'notification',
    'alertOwner',
    'Gus Lindqvist asks for help in "Chimney crack, Mill Lane 7"',
    0.5,
    {
      contentId: 103,
    },
  ),
  answer('Your answer to "Condition of the tiles" was approved', 1, true),
  answer('Your answer to "Condition of the tiles" was rejected', 1.5, false),
  informs('reminder', 'reminder', 'Please answer "Is the ladder secured?"', 2, {
    contentId: roof,
    contentFormId: 502,
    data: {ControlId: 5201, SelectedTabs: ''},
  }),
  training('Please read "Safe on the ladder"', 3, true),
  training('"Reading a roof plan" is new for you', 4, false),
  chat('Ben Okafor wrote to you', 5, {ReceiverId: ann, TopicId: roof}),
  chat('Ben Okafor wrote about a photo', 6, {TopicType: '2', TopicId: '3101'}),
  informs('calendar', 'invite', 'Ben Okafor comes to "Scaffold check"', 20, {isAccepted: true}),
  informs('calendar', 'invite', 'Tuan does not come to "Scaffold check"', 21, {isIgnored: true}),
  informs('calendar', 'invite', '"Scaffold check" was moved to Thursday', 22),
  informs('adminApproval', 'approval', '"Barn of Petra" may be opened again', 24, {
    contentStatus: 0,
  }),
  informs('adminApproval', 'approval', '"Dormer" waits for an administrator', 25, {
    contentStatus: 1,
  }),
  informs('adminApproval', 'approval', '"Skylight" may not be opened again', 26, {
    contentStatus: 2,
  }),
  informs('changeOwner', 'changeOwner', 'You now own "Balcony, Elm Row 3"', 28, {contentId: 113}),
  informs(
    'shareContent',
    'shareContent',
    'Ben Okafor has shared "Solar panels, Ridge Road 12"',
    30,
    {
      contentId: 102,
      contentSharingId: 71,
    },
  ),
  informs(
    'shareContent',
    'reviewContent',
    '"Solar panels, Ridge Road 12" waits for your review',
    31,
    {
      contentId: 102,
      contentSharingId: 0,
    },
  ),
  informs('invitation', 'invite', 'An invitation that has run out', 32),
  informs('reminder', 'invite', 'A reminder without a question', 33),
  informs('notification', 'linkResult', 'Two sessions were linked', 34),
  // Its sender forgot to say where it leads.
  {...chat('A message from nowhere', 35, {}), data: undefined},
];

/**
 * Ages start at 36 hours, just after the oldest of everyKind at 35, and grow by 0.6, so the joined
 * list stays youngest first. Every third one, from index 0, is an approved answer.
 */
const everyday = (index: number): Seed =>
  index % 3 === 0
    ? answer(`Answer ${index + 1} was approved`, 36 + index * 0.6, true)
    : chat(`Ben Okafor wrote to you: photo ${index + 1} is done`, 36 + index * 0.6, {
        TopicId: roof,
      });

/**
 * A negative count, which comes up when fewer are wanted than everyKind holds, gives an empty
 * list.
 */
const manyEverydays = (count: number) =>
  Array.from({length: Math.max(0, count)}, (_, index) => everyday(index));

/** For Ann in the first tenant, so many of them. */
const annsNotifications = (count: number) => {
  const known = everyKind();
  // There are 22 known ones, so 130 adds 108 everyday ones. For 10, nothing is added and the slice
  // cuts the known ones down to the ten youngest.
  const all = [...known, ...manyEverydays(count - known.length)].slice(0, count);
  // Runs once for the oldest, or not at all when the count is 0. Its new text marks the end of the
  // list; changing it is harmless to later calls, as seeds are made anew each time.
  for (const first of all.slice(-1)) {
    first.description = `The first of ${count}`;
  }
  return all;
};

/**
 * Ids count up from firstId, so the blocks of different users and tenants must not overlap. Ann's
 * long list has the highest start and can grow without reaching another.
 */
const forUser = (
  firstId: number,
  userId: number,
  tenantId: number,
  seeds: Seed[],
): Notification[] =>
  seeds.map(({hoursAgo, ...seed}, index) => ({
    ...seed,
    id: firstId + index,
    userId,
    tenantId,
    // The service writes no zone.
    updatedOn: new Date(Date.now() - hoursAgo * hour).toISOString().replace('Z', ''),
    isDone: false,
  }));

/**
 * The id must be that of an entry in createInvitations, or answering the invitation will not
 * remove this.
 */
const invitation = (invitationId: number, sender: string, session: string, hoursAgo: number) =>
  informs('invitation', 'invite', `${sender} invites you to "${session}"`, hoursAgo, {
    invitationId,
  });

/**
 * The count changes only Ann's list in the first tenant; the others are fixed. fillHomePage relies
 * on this when it takes that list and moves it to another tenant.
 */
export const createNotifications = (count = 130): Notification[] => [
  ...forUser(100_000, ann, highroof, annsNotifications(count)),
  ...forUser(20_000, ann, lakeside, [
    chat('Maria wrote about the evening call', 1, {UserId: maria, TopicId: 301}, 301),
    informs('adminApproval', 'approval', '"Evening call, Mr Brandt" may be opened again', 26, {
      contentStatus: 0,
    }),
  ]),
  // Only one of them shows: the tenant has no chat.
  ...forUser(21_000, ann, harbourcare, [
    chat('Maria wrote about Mrs Adler', 1, {UserId: maria, TopicId: 201}, 201),
    informs('changeOwner', 'changeOwner', 'You now own "Stairs, Mr Osei"', 3, {contentId: 205}),
  ]),
  ...forUser(22_000, ben, highroof, [
    invitation(501, 'Ann Berger', 'Balcony, Elm Row 3', 1),
    invitation(506, 'Ann Berger', 'Facade, run out three times', 2),
  ]),
  ...forUser(23_000, maria, harbourcare, [invitation(502, 'Ann Berger', 'Stairs, Mr Osei', 1)]),
];

/** What the service still tells a user in a tenant, the youngest first. */
export const waitingNotifications = (world: World, userId: number, tenantId: number) =>
  world.notifications
    .filter(
      one =>
        one.userId === userId &&
        one.tenantId === tenantId &&
        !one.isDone &&
        !world.invitations.some(({id, state}) => id === one.invitationId && state !== 'waiting'),
    )
    .sort((a, b) => b.updatedOn.localeCompare(a.updatedOn));
