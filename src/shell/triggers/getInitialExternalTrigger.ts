import type {ExternalTrigger} from '@/core/records/externalTrigger';
import {externalTriggerFactory} from '@/core/triggers/externalTriggerFactory';
import {notificationTypes} from '@/core/triggers/externalTriggerTypes';
import {calls} from '@/platform/calls';
import {links} from '@/platform/links';
import {notices} from '@/platform/notices';
import {pushMessages} from '@/platform/pushMessages';
import {isSignInReturn} from './isSignInReturn';

const {forNotification, forUrl} = externalTriggerFactory;

/** A call that the user took on the phone's own call screen before the app's code ran. */
const getAnsweredCall = async () => {
  const events = await calls.takeEarlyEvents();
  const answered = events.find(({kind}) => kind === 'answered');
  for (const event of events) {
    if (event.kind === 'displayed' && event.callId === answered?.callId) {
      return forNotification({
        CallUUID: event.callId,
        ContentId: event.handle,
        ContentName: '',
        Type: notificationTypes.incomingVoipCall,
      });
    }
  }
  return null;
};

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

/** What started the app, if it was an answered call, a notice, a push or a link. */
export const getInitialExternalTrigger = async (): Promise<ExternalTrigger | null> => {
  try {
    return (
      (await getAnsweredCall()) ??
      (await getPressedNotice()) ??
      (await getPressedPush()) ??
      (await getOpenedLink())
    );
  } catch (thrown) {
    console.warn('getInitialExternalTrigger error', thrown);
    return null;
  }
};
