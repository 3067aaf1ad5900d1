import {call, delay, put, race, select} from 'typed-redux-saga';
import {setPushNotificationTopics} from '@/core/actions/appActions';
import {generateFirebaseTopicByEmail} from '@/core/helpers/ids';
import {warn} from '@/core/logging/log';
import type {CurrentUser} from '@/core/records/currentUser';
import {pushNotificationTopicsSelector} from '@/core/selectors/appSettingsSelectors';
import {toError} from '@/core/store/workflows';
import {keyValueStorage} from '@/platform/keyValueStorage';
import {pushMessages} from '@/platform/pushMessages';

/**
 * Without a network, a phone's push service answers only when it is back, and then does what it was
 * asked: until it has answered, a topic is in doubt.
 */
const LONGEST_CALL = 15_000;

/** Marks a topic in doubt in the stored list. No topic's name can hold it. */
const IN_DOUBT = '?';
const getName = (stored: string) => stored.replace(IN_DOUBT, '');

/** The service sends what is meant for one user to these. */
export const getInitialTopics = ({Email, Id}: CurrentUser) => [
  generateFirebaseTopicByEmail(Email),
  String(Id),
];

/** Gives whether the push service has done it. The topic tells who the user is: it isn't logged. */
function* isDone(change: () => unknown) {
  try {
    const {isTooLate} = yield* race({
      done: call(change),
      isTooLate: delay(LONGEST_CALL),
    });
    return !isTooLate;
  } catch (thrown) {
    warn(`A push topic can't be changed: ${toError(thrown).message}`);
    return false;
  }
}

/** What the phone is known to do with a topic: nothing when it has let it go. */
function* note(topic: string, stored?: string) {
  const topics = yield* select(pushNotificationTopicsSelector);
  const others = topics.filter(one => getName(one) !== topic);
  yield* put(setPushNotificationTopics(stored ? [...others, stored] : others));
}

const ADDRESS_KEY = 'PUSH_ADDRESS';

/** Who moves to a new iPhone takes the stored list along, but the push service sends that phone nothing yet. */
function* doubtTopicsOfOldPhone() {
  const address = yield* call(pushMessages.getAddress);
  if (address !== (yield* call(keyValueStorage.read, ADDRESS_KEY))) {
    const topics = yield* select(pushNotificationTopicsSelector);
    yield* put(setPushNotificationTopics(topics.map(topic => IN_DOUBT + getName(topic))));
    yield* call(keyValueStorage.write, ADDRESS_KEY, address);
  }
}

/**
 * The stored list names every topic that the phone may follow, also after a restart. Otherwise the next
 * user of the phone would get the messages of the last one, or a user none. Gives whether all is as
 * wanted.
 */
export function* bringInLine(wanted: string[]) {
  let isInLine = yield* isDone(doubtTopicsOfOldPhone);
  const stored = yield* select(pushNotificationTopicsSelector);
  const missing = wanted.filter(topic => !stored.includes(topic));
  const dropped = stored.map(getName).filter(topic => !wanted.includes(topic));
  for (const topic of [...missing, ...dropped]) {
    const isWanted = wanted.includes(topic);
    const change = isWanted ? pushMessages.subscribeToTopic : pushMessages.unsubscribeFromTopic;
    yield* note(topic, IN_DOUBT + topic);
    if (yield* isDone(() => change(topic))) {
      yield* note(topic, isWanted ? topic : undefined);
    } else {
      isInLine = false;
    }
  }
  return isInLine;
}
