import type {ExternalTrigger} from '@/core/records/externalTrigger';
import {externalTriggerFactory} from '@/core/triggers/externalTriggerFactory';
import {links} from '@/platform/links';
import {notices} from '@/platform/notices';
import {pushMessages} from '@/platform/pushMessages';
import {isSignInReturn} from './isSignInReturn';

const {forNotification, forUrl} = externalTriggerFactory;

const getPressedNotice = async () => {
  const notice = await notices.getInitialNotice();
  return notice && forNotification(notice.data);
};

const getPressedPush = async () => {
  const message = await pushMessages.getInitialMessage();
  return message && forNotification(message.data);
};

const getOpenedLink = async () => {
  const url = await links.getInitialLink().catch(() => null);
  return url && !isSignInReturn(url) ? forUrl(url) : null;
};

/** What started the app, if it was a notice, a push or a link. An answered call waits at its door. */
export const getInitialExternalTrigger = async (): Promise<ExternalTrigger | null> => {
  try {
    return (await getPressedNotice()) ?? (await getPressedPush()) ?? (await getOpenedLink());
  } catch (thrown) {
    console.warn('getInitialExternalTrigger error', thrown);
    return null;
  }
};
