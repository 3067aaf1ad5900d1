import {setTimeout as pause} from 'node:timers/promises';
import type {Summary} from './phone/client';
import type {Phone} from './phone/phone';
import type {CallFault} from './phone/world';
import type {Chance} from './random';

export type Person = {accountId: number; tenant: string; sessions: number[]};

export type Capture = {
  name: string;
  owner: Person;
  contentId: number;
  /** For an answer: the photo on which it was given, and to which question. */
  onPage?: string;
  question?: number;
  /** Taken back or replaced by the user, who may have been too late. */
  isDeleted: boolean;
  isDiscarded?: boolean;
  /** It has left the phone once more since its user has discarded it. */
  isSentAgain?: boolean;
  /** What happened on the phone since. */
  story: string[];
};

/** In milliseconds. Whoever still has work after it will never get rid of it. */
const LONGEST_END = 60_000;

const badAnswers: CallFault['answer'][] = ['none', 'none', 'silence', 500, 502, 504];
/** These say that the service hasn't acted. */
const refusals: CallFault['answer'][] = [401, 409];
/** A client that hears nothing of its call knows after 20 seconds that it was never carried out. */
const LONGEST_WORK = 16_000;

const createCallFault = (chance: Chance): CallFault => {
  const answer = chance.oneOf([...badAnswers, ...refusals]);
  if (refusals.includes(answer) || chance.number(3) === 0) {
    return {answer};
  }
  // What has failed isn't carried out later.
  const isLate = answer !== 500 && chance.number(2) === 0;
  return {answer, actsAfter: isLate ? 1 + chance.number(LONGEST_WORK) : 0};
};

/** Somebody with a phone on a roof, to whom everything happens that can. */
export const createInspector = (phone: Phone, people: Person[], chance: Chance) => {
  const captures: Capture[] = [];
  /** What a phone could never get rid of, though all was well. */
  const stuck: string[] = [];
  let person = people[0];
  let contentId = person.sessions[0];
  let faults = 0;
  let seenBefore = 0;

  const tell = (event: string) => {
    for (const {story} of captures) {
      story.push(event);
    }
  };

  phone.onNews(({name, place}) => {
    for (const capture of captures.filter(one => !name || one.name === name)) {
      capture.story.push(`-> ${place}`);
      if (place === 'discarded') {
        Object.assign(capture, {isDeleted: true, isDiscarded: true});
      } else if (place.startsWith('sent')) {
        capture.isSentAgain = capture.isDiscarded;
      }
    }
  });

  const openSession = async () => {
    const before = contentId;
    contentId = chance.oneOf(person.sessions);
    const {contentId: opened} = (await phone.tell('openSession', {contentId})) ?? {};
    // Without a network only the last one can be opened.
    if (!opened && person.sessions.includes(before)) {
      contentId = before;
      await phone.tell('openSession', {contentId});
    }
  };

  const signIn = async (next: Person) => {
    person = next;
    await phone.tell('signIn', next);
    await openSession();
  };

  /** The service is done with what was on its way when the phone is switched on again. */
  const setClock = async (errorInHours: number) => {
    await phone.kill();
    await phone.rest(LONGEST_WORK + 200);
    phone.setClockError(errorInHours * 3_600_000);
  };

  const restart = async () => {
    seenBefore = faultsSeen();
    await phone.kill();
    lastSeen = 0;
    await phone.start();
    const summary = await phone.tell('look');
    if (!summary?.isSignedIn) {
      await signIn(person);
    } else if (summary.contentId) {
      contentId = summary.contentId;
    }
  };

  let lastSeen = 0;
  const faultsSeen = () => seenBefore + lastSeen;

  const createCapture = (kind: string, more: Partial<Capture> = {}): Capture => ({
    name: `${kind}-${person.accountId}-${chance.number(1e9)}`,
    owner: person,
    contentId,
    isDeleted: false,
    story: [`captured in ${more.contentId ?? contentId} ${more.onPage ?? ''}`],
    ...more,
  });

  /** Counted from before the client hears of it, which can send it sooner than it answers. */
  const take = async (taken: Capture[], tellClient: () => Promise<Summary | undefined>) => {
    captures.push(...taken);
    const summary = await tellClient();
    if (summary?.isRefused) {
      captures.length -= taken.length;
    }
    return summary;
  };

  /** One that thinks again takes the place of the first answer, which may have gone up by then. */
  const answer = async ({name: photo, contentId}: Capture) => {
    const questions = (await phone.tell('look'))?.questions ?? [];
    if (questions.length === 0) {
      return;
    }
    const question = chance.oneOf(questions);
    for (let left = 1 + chance.number(2); left > 0; left -= 1) {
      const next = createCapture('answer', {contentId, onPage: photo, question});
      const before = captures.filter(one => one.onPage === photo && one.question === question);
      await take([next], () => phone.tell('answer', {name: next.name, photo, question}));
      if (captures.includes(next)) {
        for (const replaced of before) {
          replaced.isDeleted = true;
        }
      }
      await pause(chance.number(60));
    }
  };

  const deletePhoto = async (photo: string) => {
    tell(`${photo} deleted`);
    for (const gone of captures.filter(({name, onPage}) => [name, onPage].includes(photo))) {
      gone.isDeleted = true;
    }
    await phone.tell('deletePage', {photo});
  };

  const isInOpenSession = async () => (await phone.tell('look'))?.contentId === contentId;

  const steps = {
    capture: async ({isLate = false} = {}) => {
      if (!(await isInOpenSession())) {
        return;
      }
      const kind = chance.number(25) === 0 ? 'film' : 'photo';
      const isSnapshot = kind === 'photo' && chance.number(4) === 0;
      const taken = createCapture(kind);
      const {name} = taken;
      const after = await take([taken], () => phone.tell('capture', {name, isLate, isSnapshot}));
      if (after?.shown.includes(name) && !isLate && chance.number(2)) {
        await answer(taken);
        if (chance.number(8) === 0) {
          await deletePhoto(name);
        }
      }
    },
    pick: async () => {
      if (!(await isInOpenSession())) {
        return;
      }
      const picked = Array.from({length: 1 + chance.number(3)}, () => createCapture('photo'));
      await take(picked, () => phone.tell('pick', {names: picked.map(({name}) => name)}));
    },
    /** On any photo of this user that shows. */
    answer: async () => {
      const shown = new Set((await phone.tell('look'))?.shown);
      const own = captures.filter(
        ({name, owner, isDeleted}) => shown.has(name) && owner === person && !isDeleted,
      );
      if (own.length > 0) {
        await answer(chance.oneOf(own));
      }
    },
    checkIn: async () => {
      if (!(await isInOpenSession())) {
        return;
      }
      // Far apart: nobody checks in twice within a second.
      const timestamp = Date.now() - chance.number(1e11);
      const checkIn = createCapture('', {name: `check-in-${timestamp}`});
      await take([checkIn], () => phone.tell('checkIn', {timestamp}));
    },
    look: async () => {
      const summary = await phone.tell('look');
      lastSeen = summary?.faultsSeen ?? lastSeen;
      tell(`${summary?.pages} wait, ${summary?.failedPages.length} failed`);
    },
    wait: () => pause(chance.number(200)),
    otherSession: openSession,
    retry: async () => {
      await phone.tell('press', {button: 'retry'});
    },
    goOnline: async () => {
      await phone.tell('press', {button: 'goOnline'});
    },

    // What befalls the phone
    call: async () => {
      await phone.tell('befall', {callFaults: [createCallFault(chance)]});
    },
    network: async () => {
      faults += 1;
      tell('network lost');
      await phone.tell('setNetwork', {isConnected: false});
      await pause(chance.number(150));
      if (chance.number(2)) {
        await steps.capture();
      }
      tell('network back');
      await phone.tell('setNetwork', {isConnected: true});
    },
    death: async () => {
      faults += 1;
      tell('app killed');
      await restart();
    },
    /** Set by hand, or put right by the network. */
    clock: async () => {
      faults += 1;
      const hours = chance.number(49) - 24;
      tell(`switched off, and on again with a clock that is off by ${hours} hours`);
      await setClock(hours);
      await restart();
    },
    fullDisk: async () => {
      faults += 1;
      tell('disk full');
      await phone.tell('befall', {isDiskFull: true});
      await pause(chance.number(150));
      await (chance.number(2) ? steps.capture() : steps.pick());
      tell('disk has room again');
      await phone.tell('befall', {isDiskFull: false});
      // The client asks its user not to close it before.
      await phone.tell('save');
    },
    postpone: async () => {
      faults += 1;
      tell('postponed');
      await phone.tell('press', {button: 'postpone'});
    },
    discard: async () => {
      faults += 1;
      await steps.capture();
      await phone.tell('discard');
    },
    otherUser: async () => {
      faults += 1;
      const before = person;
      tell('sign-in refused');
      if (chance.number(2)) {
        // While the camera is open.
        await steps.capture({isLate: true});
      }
      await phone.tell('loseSignIn');
      const others = people.filter(other => other !== before);
      if (chance.number(2) && others.length > 0) {
        const other = chance.oneOf(others);
        tell(`${other.accountId} signs in to ${other.tenant}`);
        await signIn(other);
        await steps.capture();
        await pause(chance.number(100));
        await phone.tell('loseSignIn');
      }
      tell(`${before.accountId} is back`);
      await signIn(before);
    },
  };

  const step = async () => {
    const name = chance.choose({
      capture: 25,
      pick: 4,
      answer: 10,
      checkIn: 8,
      look: 10,
      wait: 25,
      otherSession: 5,
      retry: 6,
      goOnline: 6,
      call: 30,
      network: 8,
      death: 6,
      clock: 2,
      fullDisk: 3,
      postpone: 2,
      discard: 3,
      otherUser: 2,
    });
    await steps[name]();
  };

  /** Presses what the client offers, until it says that everything has gone up. */
  const sendAll = async () => {
    const end = Date.now() + LONGEST_END;
    while (Date.now() < end) {
      const now = await phone.tell('look');
      if (now && !now.isSync) {
        if (now.isOffline || now.pages + now.answers > 0) {
          await phone.tell('press', {button: 'goOnline'});
        } else if (now.failedPages.length + now.failedAnswers.length > 0) {
          await phone.tell('press', {button: 'retry'});
        } else if (now.checkIns === 0) {
          return;
        }
      }
      await pause(100);
    }
    const left = JSON.stringify(await phone.tell('look'));
    stuck.push(`stuck: ${person.accountId} in ${person.tenant} still has ${left}`);
  };

  /** All is well again, and everybody who used the phone sends what is left. */
  const finish = async () => {
    tell('all is well again');
    await setClock(0);
    await phone.start();
    for (const next of people) {
      await phone.tell('loseSignIn');
      await signIn(next);
      await sendAll();
    }
  };

  return {
    captures,
    stuck,
    start: async () => {
      await phone.start();
      await signIn(person);
    },
    step,
    finish,
    countFaults: () => faults + faultsSeen(),
  };
};
