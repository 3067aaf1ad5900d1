/*
 * Makes the sample chats: messages whose ages are counted back from now, and marks of how far
 * users have read. Short seeds, written by hand or generated as conversations, are sorted by age,
 * numbered and completed with defaults. The messages about visits are made apart and appended, and
 * both sets of read marks end in one map. A variant swaps the survey's public messages for a long
 * generated run.
 */
import type {ChatMessage, Chats} from './chats';

const [ann, ben, maria] = [11, 12, 13];
const minute = 60_000;
const roof = 101;

type Seed = Partial<ChatMessage> & {text: string; minutesAgo: number};

const talk = [
  'I am on the roof now.',
  'How does the ridge look?',
  'Two tiles are broken, the rest is fine.',
  'Please take a photo from the left as well.',
  'Done. Is the angle right?',
  'Yes, thank you!',
  'The owner asks when we will be back.',
  'Thursday, if it stays dry.',
];

/** Ann and Ben in turn, the last one `minutesAgo` minutes old. */
const conversation = (
  length: number,
  minutesAgo: number,
  {pause = 190, ...more}: Partial<ChatMessage> & {pause?: number} = {},
) =>
  Array.from({length}, (_, index): Seed => {
    const age = length - 1 - index;
    // The overrides come last, so a given userId makes one person say everything. With length 30,
    // minutesAgo 30 and pause 3 the ages run from 30 + 29 * 3 = 117 down to 30.
    return {
      userId: index % 2 ? ben : ann,
      text: `${talk[index % talk.length]} (${index + 1})`,
      minutesAgo: minutesAgo + age * pause,
      ...more,
    };
  });

const samples = (): Seed[] => [
  ...conversation(52, 3000),
  {userId: ben, minutesAgo: 1500, text: 'The tiles: https://example.com/tiles'},
  {userId: ann, minutesAgo: 1499, text: 'Ask ben.okafor@example.com for the invoice.'},
  {
    userId: ben,
    minutesAgo: 90,
    text: '',
    sound: {url: '/files/samples/melody.mp3', duration: 4000},
  },
  {userId: ann, minutesAgo: 80, text: 'I heard it. The gutter is next.'},
  {userId: ben, minutesAgo: 22, text: 'I found the leak.'},
  {userId: ben, minutesAgo: 21.7, text: 'It is above the kitchen.'},
  {userId: ben, minutesAgo: 20, text: 'Can you order the tiles?'},
  // Between the two alone
  ...conversation(10, 700).map(one => ({
    ...one,
    receiverId: one.userId === ann ? ben : ann,
  })),
  ...conversation(30, 30, {pause: 3, userId: ben, receiverId: ann}),
  // About a page and an answer
  ...conversation(30, 200, {topicType: 2, topicId: 3101}),
  ...conversation(25, 300, {topicType: 2, topicId: 3102}),
  {userId: ben, minutesAgo: 60, text: 'Are you sure?', topicType: 3, topicId: 8001},
  {userId: ann, minutesAgo: 50, text: 'Yes, I looked twice.', topicType: 3, topicId: 8001},
  {userId: maria, contentId: 201, minutesAgo: 40, text: 'Mrs Adler slept well.'},
];

const carersTalk = [
  'She slept well and ate everything.',
  'Please bring the new medicine box tomorrow.',
  'The doctor comes at ten.',
  'He would like to go for a walk in the afternoon, if somebody has the time to go with him.',
];

/** The last words of so many visits, from this moment back to last month. Ann has read every second chat. */
export const visitChats = (length = 28): Chats => {
  const chats: Chats = {messages: [], readMarks: new Map()};
  // Ids count on from 8100 by the number of messages so far, clear of the other samples, which
  // start at 7001 and stay below.
  const say = (contentId: number, minutesAgo: number, more: Partial<ChatMessage> = {}) =>
    chats.messages.push({
      id: 8_100 + chats.messages.length,
      contentId,
      topicType: 1,
      topicId: contentId,
      userId: maria,
      receiverId: null,
      text: carersTalk[contentId % carersTalk.length],
      createdOn: new Date(Date.now() - minutesAgo * minute).toISOString(),
      sound: null,
      ...more,
    });
  for (let index = 0; index < length; index += 1) {
    const contentId = 310 + index;
    const unread = index === 0 ? 120 : 1;
    for (let left = unread; left > 0; left -= 1) {
      // Cubing spreads the visits ever further apart: index 0 has ages 120 to 1, index 1 is 2 + 1
      // = 3 minutes old, and index 27 is 39367, about 27 days. From index 30 on the age stays at
      // 54001.
      say(contentId, Math.min(index, 30) ** 3 * 2 + left);
    }
    if (index % 7 === 2) {
      say(contentId, index * 300, {receiverId: ann});
    }
    // Has to run after the pushes above, because the mark is the id of the visit's last message,
    // which may be the one to Ann alone.
    if (index % 2) {
      chats.readMarks.set(`${contentId}/${ann}/0`, chats.messages[chats.messages.length - 1].id);
    }
  }
  // Visit 312 has index 2 and so no read mark, which leaves this sound message unread.
  say(312, 1, {text: '', sound: {url: '/files/samples/melody.mp3', duration: 4000}});
  return chats;
};

/** Ann has read all but the last three messages to everybody, and Ben's last thirty to her. */
export const sampleMessages = (): Chats => {
  // Oldest first, so that ids rise with time and the last entry is the newest, which lastId relies
  // on.
  const messages = samples()
    .sort((a, b) => b.minutesAgo - a.minutesAgo)
    .map(({minutesAgo, ...seed}, index): ChatMessage => {
      const contentId = seed.contentId ?? roof;
      return {
        id: 7001 + index,
        contentId,
        topicType: 1,
        topicId: contentId,
        userId: ann,
        receiverId: null,
        createdOn: new Date(Date.now() - minutesAgo * minute).toISOString(),
        sound: null,
        ...seed,
      };
    });
  const roomOf = (isPrivate: boolean) =>
    messages.filter(
      ({topicType, contentId, receiverId}) =>
        topicType === 1 && contentId === roof && Boolean(receiverId) === isPrivate,
    );
  const visits = visitChats();
  // Counts from the end: with 3 unread the mark falls on the fourth message from the end, Ann's
  // own about the gutter. The list must hold more messages than are unread, or reading the id
  // throws.
  const lastId = (list: ChatMessage[], unread: number) => list[list.length - 1 - unread].id;
  return {
    messages: [...messages, ...visits.messages],
    readMarks: new Map([
      ...visits.readMarks,
      [`${roof}/${ann}/0`, lastId(roomOf(false), 3)],
      [`${roof}/${ann}/${ben}`, lastId(roomOf(true), 30)],
      [`${roof}/${ben}/0`, lastId(roomOf(false), 0)],
      [`${roof}/${ben}/${ann}`, lastId(roomOf(true), 0)],
    ]),
  };
};

/** Instead of what was said to all in the survey: so many messages, older than any that come later. */
export const withManyMessages = (chats: Chats, length: number): Chats => {
  const many = conversation(length, 1, {pause: 1}).map(
    ({minutesAgo, ...seed}, index): ChatMessage => ({
      id: index + 1,
      contentId: roof,
      topicType: 1,
      topicId: roof,
      userId: ann,
      receiverId: null,
      createdOn: new Date(Date.now() - minutesAgo * minute).toISOString(),
      sound: null,
      ...seed,
    }),
  );
  // Needs a length of at least 1, as there is no last message to write to otherwise.
  many[length - 1].text = 'This is the newest.';
  // Messages about pages and answers stay although they belong to the same session, and so do
  // private ones.
  const others = chats.messages.filter(
    ({topicId, receiverId}) => topicId !== roof || receiverId !== null,
  );
  // The copy is shallow: the read marks are the same map as in the chats passed in.
  return {...chats, messages: [...many, ...others]};
};
