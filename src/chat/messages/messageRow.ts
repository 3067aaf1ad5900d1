import {format} from 'date-fns/format';
import {startOfDay} from 'date-fns/startOfDay';
import {subDays} from 'date-fns/subDays';
import {readMoment} from '@/core/helpers/dates';
import type {FormattedMessage} from '../state/chatMessage';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

const getDayName = (moment: Date, now: Date) => {
  const today = startOfDay(now);
  if (moment >= today) {
    return 'Today';
  }
  if (moment >= subDays(today, 1)) {
    return 'Yesterday';
  }
  return format(moment, moment >= subDays(today, 6) ? 'EEEE' : 'EEEE, MMMM d, yyyy');
};

export type MessageRow = {
  /** The day, over its first message */
  day?: string;
  /** Of a message that shows its author: the first of several in a row */
  time?: string;
};

/** What stands over a message, seen beside the one before it. */
export const getMessageRow = (
  message: FormattedMessage,
  previous: FormattedMessage | undefined,
  now = new Date(),
): MessageRow => {
  const moment = readMoment(message.messageDate) ?? now;
  const before = previous && readMoment(previous.messageDate);
  const pause = before ? moment.getTime() - before.getTime() : DAY;
  const isNewDay = pause >= DAY || moment.getDate() !== before?.getDate();
  const hasAuthor = isNewDay || message.userId !== previous?.userId || pause >= MINUTE;
  return {
    day: isNewDay ? getDayName(moment, now) : undefined,
    time: hasAuthor ? format(moment, 'HH:mm') : undefined,
  };
};
