import type {BackgroundTasks} from '@/platform/backgroundTasks/types';

// These run without the app's screens and store. There are no calls yet that they could serve.

/** Rings for an incoming call, or stops ringing for one that was withdrawn. */
export const handleVoipNotificationTask: BackgroundTasks['onMessage'] = async () => undefined;

/** A press on "accept" or "decline" of a call's notice. */
export const invokePressActionForVoipNotificationTask: BackgroundTasks['onNoticeAction'] =
  async () => undefined;
