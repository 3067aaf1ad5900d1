/*
 * Handles what clients report and request during a call. Two wrappers do the checking: one lets
 * clients speak only for their own account in a session they have open, the other lets only the
 * presenter address a participant's phone. Reports mostly change the phone's state held by the
 * service, while requests go out as hub events to the session.
 */
import type {Service} from '../../service';
import {getPresenter} from '../../world/sessionAccess';
import type {HubClient} from '../hub';
import type {HubMethod, HubMethods} from './types';

type Call = {service: Service; client: HubClient};

/** Everybody tells of the own phone only. */
const ofOwnPhone =
  (act: (call: Call, contentId: number, userId: number, ...args: never[]) => void): HubMethod =>
  (call, contentId: number, userId: number, ...args) => {
    const {client} = call;
    // Both ids come from the client and are checked against its connection: account 11 may report
    // (103, 11) once it has joined 103, but (103, 12) is refused.
    if (!client.contents.has(contentId) || userId !== client.account.id) {
      throw new Error('This is not your phone in an open session.');
    }
    act(call, contentId, userId, ...(args as never[]));
  };

/** Asks a participant's phone for something. Only who leads the call may do so. */
const askPhone =
  (event: string): HubMethod =>
  ({service, client}, contentId: number, userId: number, ...args) => {
    const session = service.world.sessions.find(({id}) => id === contentId);
    // An unknown session leaves this undefined, so it is refused with the same message as a caller
    // who isn't the presenter.
    const isLeader = session && getPresenter(service.world, session) === client.account.id;
    if (!isLeader || !client.contents.has(contentId)) {
      throw new Error('Only the presenter may do this.');
    }
    // Everyone with the session open gets this, the presenter included; the user id among the
    // arguments says whose phone is meant.
    service.hub.send(event, [contentId, userId, ...args], {contentId});
    service.played.ask(event, contentId, userId, ...args);
  };

/** What clients tell and ask of the hub while they are in a call. */
export const callMethods: HubMethods = {
  joinmedia: ofOwnPhone(({service}, contentId, userId, deviceType: number) =>
    service.phones.join(contentId, userId, {deviceType}),
  ),
  leavemedia: ofOwnPhone(({service}, contentId, userId) => service.phones.leave(contentId, userId)),
  conferencejoined: ofOwnPhone(({service}, contentId, userId) =>
    service.hub.send('onConferenceJoined', [userId], {contentId}),
  ),
  updatezoomingvalue: ofOwnPhone(({service}, contentId, userId, value: number, maxValue: number) =>
    service.phones.update(contentId, userId, {zoom: {value, maxValue}}),
  ),
  updateflashtogglevalue: ofOwnPhone(({service}, contentId, userId, isLit: boolean) =>
    service.phones.update(contentId, userId, {isLit}),
  ),
  updatechargelevel: ofOwnPhone(({service}, contentId, userId, batteryLevel: number) =>
    service.phones.update(contentId, userId, {batteryLevel}),
  ),

  increaseimage: askPhone('onImageIncreased'),
  decreaseimage: askPhone('onImageDecreased'),
  flashturnon: askPhone('onFlashTurnedOn'),

  /** Here the user's id comes before the session's. */
  notifymobileuserkicked: ({service, client}, userId: number, contentId: number) => {
    if (!client.contents.has(contentId)) {
      throw new Error('The session is not open.');
    }
    // The event keeps the caller's order, user first. It only spreads the news and removes nobody
    // itself.
    service.hub.send('onMobileUserKicked', [userId, contentId], {contentId});
  },

  /** Who stops a recording, or has somebody come to it, tells how it stands. */
  recordingstatusupdate: ({service, client}, status: {Session?: number} | null) => {
    // The session is derived from the status, so a status that leads to none is refused just like
    // a session the caller hasn't opened.
    const contentId = service.recordings.sessionOf(status);
    if (contentId === undefined || !client.contents.has(contentId)) {
      throw new Error('There is no such recording.');
    }
    service.recordings.tell(contentId, client.account.id, status);
  },
};
