import type {BackgroundTasks} from './types';

/** Only Android's notices of calls have buttons. */
export const listenToNoticeActions = (_onNoticeAction: BackgroundTasks['onNoticeAction']) =>
  undefined;

export const waitForNoticeActions = async () => undefined;
