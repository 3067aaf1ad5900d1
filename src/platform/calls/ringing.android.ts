import {Image} from 'react-native';
import notifee, {
  AndroidCategory,
  AndroidColor,
  AndroidImportance,
  AndroidVisibility,
} from 'react-native-notify-kit';
import {createInbox} from './listeners';
import {RING_TIME, takeBackMissedNotice} from './missedNotice';
import {activateCall, shownCalls, startCall} from './phoneCalls';
import type {AnsweredCall, IncomingCall} from './types';

// Android rings with a notice, which opens a screen of the app's own over a locked phone.

const LONGEST_FETCH = 1000;

const channel = {
  id: 'incommingCall',
  name: 'Incomming Call',
  sound: 'call',
  vibration: true,
  // A pause and a buzz in turn, for as long as it can ring.
  vibrationPattern: [100, 1400, 400, 1400, ...Array(28).fill([378, 1400]).flat()],
  lights: true,
  lightColor: AndroidColor.GREEN,
  visibility: AndroidVisibility.PUBLIC,
  importance: AndroidImportance.HIGH,
};

/** The library takes its texts for HTML, and these can come from anybody. */
const asText = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;');

export const answered = createInbox<AnsweredCall>();

/** A push can come when the user is in its call already. */
export const mayRing = ({handle}: IncomingCall) =>
  [...shownCalls.values()].every(shown => shown.handle !== handle);

/** A picture that takes its time would hold up the ring. */
const isFetched = async (picture?: string) =>
  Boolean(picture?.startsWith('https://')) &&
  Promise.race([
    Image.prefetch(picture as string).catch(() => false),
    new Promise<false>(resolve => setTimeout(resolve, LONGEST_FETCH, false)),
  ]);

export const showRing = async ({callId, shownName, picture, screen, data}: IncomingCall) => {
  await notifee.createChannel(channel);
  await notifee.displayNotification({
    id: callId,
    title: asText(shownName),
    body: 'The call has been started',
    subtitle: 'Incomming call...',
    data,
    android: {
      channelId: channel.id,
      ongoing: true,
      autoCancel: false,
      loopSound: true,
      smallIcon: 'call',
      ...((await isFetched(picture)) && {largeIcon: picture}),
      timestamp: Date.now(),
      timeoutAfter: RING_TIME * 1000,
      category: AndroidCategory.CALL,
      importance: AndroidImportance.HIGH,
      visibility: AndroidVisibility.PUBLIC,
      pressAction: {id: 'accept', launchActivity: 'default'},
      actions: [
        {title: '<span style="color: #EB5545;">Decline</span>', pressAction: {id: 'reject'}},
        {
          title: '<span style="color: #67CE67;">Accept</span>',
          pressAction: {id: 'accept', launchActivity: 'default'},
        },
      ],
      fullScreenAction: {
        id: 'full-screen',
        launchActivity: 'com.vorlanreact.IncomingCallActivity',
        mainComponent: screen,
      },
    },
  });
};

export const hideRing = (callId: string) => notifee.cancelDisplayedNotification(callId);

export const getRinging = async () => {
  const displayed = await notifee.getDisplayedNotifications();
  return displayed.flatMap(({notification}) =>
    notification.android?.channelId === channel.id ? (notification.id ?? []) : [],
  );
};

/** From now on the phone shows it as a call that the user is in. */
export const answer = (call: IncomingCall) => {
  hideRing(call.callId);
  takeBackMissedNotice(call.callId);
  startCall({...call, hasVideo: true});
  activateCall(call.callId);
  answered.put(call);
};
