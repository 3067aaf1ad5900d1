import {call, delay, put, race, select} from 'typed-redux-saga';
import {setPushNotificationTopics} from '@/core/actions/appActions';
import {generateFirebaseTopicByEmail} from '@/core/helpers/ids';
import {warn} from '@/core/logging/log';
import type {CurrentUser} from '@/core/records/currentUser';
import {pushNotificationTopicsSelector} from '@/core/selectors/appSettingsSelectors';
import {toError} from '@/core/store/workflows';
import {pushMessages} from '@/platform/pushMessages';

/** Without a network, a phone's push service answers only when it is back. */
const LONGEST_CALL = 15_000;

/** The service sends what is meant for one user to these. */
export const getInitialTopics = ({Email, Id}: CurrentUser) => [
  generateFirebaseTopicByEmail(Email),
  String(Id),
];

/** In the stored list, but the push service hasn't confirmed them yet. */
const unconfirmed = new Set<string>();

/** Gives whether the push service has done it. The topic tells who the user is: it isn't logged. */
function* isDone(change: (topic: string) => Promise<void>, topic: string) {
  try {
    const {isTooLate} = yield* race({
      done: call(change, topic),
      isTooLate: delay(LONGEST_CALL),
    });
    return !isTooLate;
  } catch (thrown) {
    warn(`A push topic can't be changed: ${toError(thrown).message}`);
    return false;
  }
}

/**
 * The stored list names every topic that the phone may follow: one is noted before it is subscribed
 * to, and goes only when the push service has let it go. Otherwise the next user of the phone would
 * get the messages of the last one. Gives whether all is as wanted.
 */
export function* bringInLine(wanted: string[]) {
  const stored = yield* select(pushNotificationTopicsSelector);
  const added = wanted.filter(topic => !stored.includes(topic));
  if (added.length > 0) {
    yield* put(setPushNotificationTopics([...stored, ...added]));
  }
  let isInLine = true;
  for (const topic of wanted.filter(one => added.includes(one) || unconfirmed.has(one))) {
    unconfirmed.add(topic);
    if (yield* isDone(pushMessages.subscribeToTopic, topic)) {
      unconfirmed.delete(topic);
    } else {
      isInLine = false;
    }
  }
  for (const topic of stored.filter(one => !wanted.includes(one))) {
    if (yield* isDone(pushMessages.unsubscribeFromTopic, topic)) {
      unconfirmed.delete(topic);
      const topics = yield* select(pushNotificationTopicsSelector);
      yield* put(setPushNotificationTopics(topics.filter(one => one !== topic)));
    } else {
      isInLine = false;
    }
  }
  return isInLine;
}
