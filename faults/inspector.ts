import {setTimeout as pause} from 'node:timers/promises';
import type {Phone} from './phone/phone';
import type {CallFault} from './phone/world';
import type {Chance} from './random';

export type Person = {accountId: number; tenant: string; sessions: number[]};

export type Capture = {
  name: string;
  owner: Person;
  contentId: number;
  /** For an answer: the photo on which it was given. */
  onPage?: string;
  /** Taken back by the user, who may have been too late. */
  isDeleted: boolean;
  /** What happened on the phone since. */
  story: string[];
};

/** In milliseconds. Whoever still has work after it will never get rid of it. */
const LONGEST_END = 60_000;

const callFaults: CallFault[] = ['unsent', 'lost', 'status500', 'late500', 'status409', 'expired'];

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
    captures.find(capture => capture.name === name)?.story.push(`-> ${place}`);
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

  const capture = (name: string, onPage?: string): Capture => ({
    name,
    owner: person,
    contentId,
    onPage,
    isDeleted: false,
    story: [`captured in ${contentId}`],
  });

  /** One that thinks again takes the place of the first answer, which may have gone up by then. */
  const answer = async (photo: Capture, pageId: number) => {
    let before: Capture | undefined;
    for (let left = 1 + chance.number(2); left > 0; left -= 1) {
      const next = capture(`answer-${person.accountId}-${chance.number(1e9)}`, photo.name);
      if (!(await phone.tell('answer', {name: next.name, pageId}))) {
        return;
      }
      captures.push(next);
      if (before) {
        before.isDeleted = true;
      }
      before = next;
    }
    if (chance.number(8) === 0) {
      tell(`${photo.name} deleted`);
      for (const gone of captures.filter(({name, onPage}) => [name, onPage].includes(photo.name))) {
        gone.isDeleted = true;
      }
      await phone.tell('deletePage', {pageId});
    }
  };

  const steps = {
    photo: async ({isLate = false} = {}) => {
      const before = await phone.tell('look');
      if (before?.contentId !== contentId) {
        return;
      }
      const photo = capture(`photo-${person.accountId}-${chance.number(1e9)}`);
      const after = await phone.tell('takePhoto', {name: photo.name, isLate});
      if (!after) {
        return;
      }
      captures.push(photo);
      const pageId = after.pages.find(({thumbnailUrl}) =>
        thumbnailUrl.includes(photo.name),
      )?.pageId;
      if (pageId && !isLate && chance.number(2)) {
        await answer(photo, pageId);
      }
    },
    checkIn: async () => {
      const before = await phone.tell('look');
      if (before?.contentId !== contentId) {
        return;
      }
      // Far apart: nobody checks in twice within a second.
      const timestamp = Date.now() - chance.number(1e11);
      const checkIn = capture(`check-in-${timestamp}`);
      const after = await phone.tell('checkIn', {timestamp});
      if (after?.lastCheckIn === timestamp) {
        captures.push(checkIn);
      }
    },
    look: async () => {
      const summary = await phone.tell('look');
      lastSeen = summary?.faultsSeen ?? lastSeen;
      tell(`${summary?.pages.length} wait, ${summary?.failedPages.length} failed`);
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
      const fault = chance.oneOf(callFaults);
      tell(`next call: ${fault}`);
      await phone.tell('befall', {callFaults: [fault]});
    },
    network: async () => {
      faults += 1;
      tell('network lost');
      await phone.tell('setNetwork', {isConnected: false});
      await pause(chance.number(150));
      if (chance.number(2)) {
        await steps.photo();
      }
      tell('network back');
      await phone.tell('setNetwork', {isConnected: true});
    },
    death: async () => {
      faults += 1;
      tell('app killed');
      await restart();
    },
    fullDisk: async () => {
      faults += 1;
      tell('disk full');
      await phone.tell('befall', {isDiskFull: true});
      await pause(chance.number(150));
      await phone.tell('befall', {isDiskFull: false});
      tell('disk has room again');
    },
    postpone: async () => {
      faults += 1;
      tell('postponed');
      await phone.tell('press', {button: 'postpone'});
    },
    otherUser: async () => {
      faults += 1;
      const before = person;
      tell('sign-in refused');
      if (chance.number(2)) {
        // While the camera is open.
        await steps.photo({isLate: true});
      }
      await phone.tell('loseSignIn');
      const others = people.filter(other => other !== before);
      if (chance.number(2) && others.length > 0) {
        const other = chance.oneOf(others);
        tell(`${other.accountId} signs in to ${other.tenant}`);
        await signIn(other);
        await steps.photo();
        await pause(chance.number(100));
        await phone.tell('loseSignIn');
      }
      tell(`${before.accountId} is back`);
      await signIn(before);
    },
  };

  const step = async () => {
    const name = chance.choose({
      photo: 25,
      checkIn: 8,
      look: 10,
      wait: 25,
      otherSession: 5,
      retry: 6,
      goOnline: 6,
      call: 30,
      network: 8,
      death: 6,
      fullDisk: 2,
      postpone: 2,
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
        if (now.isOffline || now.pages.length + now.answers > 0) {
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
    await phone.kill();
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

export type Inspector = ReturnType<typeof createInspector>;
