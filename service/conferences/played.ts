/*
 * Puts made-up participants into a call and lets them react. `set` brings their number to what is
 * asked and enters each one as a room member whose `say` handles messages in place of a socket.
 * Commands sent through the room arrive there, requests over the hub arrive in `ask`, and the
 * clients are told the outcome. Zoom and light are kept in the service's phones, the members here.
 */
import type {Service} from '../service';
import {createPlayedAccount} from '../world/accounts';
import {contentType, newPicture} from '../world/mediaSamples';
import {getPresenter} from '../world/sessionAccess';
import {sessionRole} from '../world/sessionRoles';
import type {Session} from '../world/types';
import {createMemberId, type Member} from './rooms';

/** Long, short and foreign names, as they come. */
const names = [
  'Ida Lund',
  'Omar Haddad',
  'Wilhelmina van der Hoeven-Castellano',
  'Jo',
  'Chidi Eze',
  'Sofía Peña',
  'Lars Nygård',
  'Mei Lin',
  'Pat O’Neill',
  'Zofia Wójcik',
  'Raj Patel',
  'Noor',
];
/**
 * The position in names is added to it, so the ids run from 901 to 912.
 */
const firstId = 901;

const phoneType = 2;
const [noZoom, mostZoom, zoomStep] = [100, 400, 20];
const statsEvery = 1000;

type Command = {name: string; value: string; attributes: Record<string, string>};

/**
 * Participants of a call behind whom nobody stands. Each client draws their pictures itself; what they do
 * when the presenter asks for it, as a phone would, is here.
 */
export const createPlayed = (service: () => Service) => {
  // By session and user, as in "103/901", so the same played user can be in several calls at once.
  const members = new Map<string, Member>();
  const lively = new Map<number, NodeJS.Timeout>();
  const keyOf = (contentId: number, userId: number) => `${contentId}/${userId}`;

  // Copies what the phones hold into the member, so a change must be stored there before this is
  // called. Who enters later gets the same values with the list of members.
  const showCamera = (contentId: number, userId: number) => {
    const {rooms, phones} = service();
    const member = members.get(keyOf(contentId, userId));
    const phone = phones.find(contentId, userId);
    if (member && phone) {
      member.played = {zoom: phone.zoom?.value ?? noZoom, isLit: Boolean(phone.isLit)};
      rooms.tell(contentId, {from: member.id, played: member.played});
    }
  };

  const setTrack = (contentId: number, member: Member, kind: 'audio' | 'video', isOn: boolean) => {
    // Keeps the other track: switching the video off leaves the sound as it was.
    member.tracks = {...member.tracks, [kind]: {muted: !isOn}};
    service().rooms.tell(contentId, {from: member.id, tracks: member.tracks});
  };

  const takePhoto = (contentId: number, member: Member) => {
    const {world, hub} = service();
    const page = newPicture(world.nextId(), contentId, 'chimney', {
      name: member.name,
      ownerId: member.userId ?? 0,
      contentType: contentType.snapshot,
    });
    // Stored before the notice goes out, because that carries only the page's id, and whoever asks
    // for the page must find it.
    world.media.pages.push(page);
    const notice = {eventType: 100, message: '', contentId, pageIds: [page.id]};
    hub.send('onNotifyContent', [notice], {contentId});
  };

  /** Obeys who leads the call, as phones do. */
  const obey = (session: Session, member: Member, from: string, command: Command) => {
    const isMeant = Number.parseInt(command.value, 10) === member.userId;
    // parseInt stops at the first character that is no digit, so the sender "11-4fa2c1" gives user
    // 11. An id like "recorder_7" gives NaN, which equals no presenter.
    const isLeader = Number.parseInt(from, 10) === getPresenter(service().world, session);
    const {videoState, audioState} = command.attributes;
    if (!isMeant || !isLeader) {
      return;
    }
    if (command.name === 'conference.takingSnapshot') {
      takePhoto(session.id, member);
    } else if (command.name === 'conference.setRemoteUserVideoState') {
      setTrack(session.id, member, 'video', videoState === 'true');
    } else if (command.name === 'SET_REMOTE_USER_AUDIO_STATE') {
      setTrack(session.id, member, 'audio', audioState === 'true');
    }
  };

  const add = (session: Session, index: number) => {
    const {world, hub, rooms, phones} = service();
    const userId = firstId + index;
    // Account and participant stay when somebody is removed, so they are added only where they are
    // missing; otherwise a second visit would double them.
    if (!world.accounts.some(({id}) => id === userId)) {
      world.accounts.push(createPlayedAccount(userId, names[index], session.tenantId));
    }
    if (!session.participants.some(one => one.userId === userId)) {
      session.participants.push({userId, role: sessionRole.collaborator, isDeleted: false});
      hub.send('onSessionUserJoined', [userId], {contentId: session.id});
    }
    const member: Member = {
      id: createMemberId(userId),
      userId,
      name: names[index],
      role: 'participant',
      tracks: {audio: {muted: false}, video: {muted: false}},
      played: {zoom: noZoom, isLit: false},
      // The room calls this for each message to the member. Those without a command, such as
      // joined or arrived, are passed over.
      say: message => {
        const {from, command} = message as {from: string; command?: Command};
        if (command) {
          obey(session, member, from, command);
        }
      },
    };
    members.set(keyOf(session.id, userId), member);
    // The battery falls with the position: 95 for the first, 18 for the twelfth.
    phones.join(session.id, userId, {
      deviceType: phoneType,
      zoom: {value: noZoom, maxValue: mostZoom},
      isLit: false,
      batteryLevel: 95 - 7 * index,
    });
    rooms.enter(session.id, member);
    hub.send('onConferenceJoined', [userId], {contentId: session.id});
  };

  const remove = (contentId: number, userId: number) => {
    const {rooms, phones} = service();
    const member = members.get(keyOf(contentId, userId));
    if (member) {
      members.delete(keyOf(contentId, userId));
      // Leaving the room below takes the phone out too, but finds nothing any more, so
      // onMediaUserLeft is sent once.
      phones.leave(contentId, userId);
      rooms.leave(contentId, member.id);
    }
  };

  /** Each second statistics of everybody, and one of them switches the microphone. */
  const live = (contentId: number) => {
    // Stops a timer that already runs for this session, or everybody would report twice in each
    // second.
    clearInterval(lively.get(contentId));
    const ticking = setInterval(() => {
      const {rooms} = service();
      const all = rooms.membersOf(contentId).filter(({played}) => played);
      for (const {id} of all) {
        const connectionQuality = Math.round(Math.random() * 100);
        const bitrate = {video: {upload: 800, download: 900}};
        rooms.tell(contentId, {
          from: id,
          stats: {connectionQuality, bitrate, packetLoss: {total: 1}},
        });
      }
      const chosen = all[Math.floor(Math.random() * all.length)];
      if (chosen) {
        // Muted is handed over as isOn, which turns it round: a muted microphone goes on, an open
        // one off.
        setTrack(contentId, chosen, 'audio', Boolean(chosen.tracks.audio?.muted));
      } else {
        clearInterval(ticking);
      }
    }, statsEvery);
    lively.set(contentId, ticking.unref());
  };

  return {
    /** So many of them are in the session's call. */
    set: (contentId: number, count: number, isLively = false) => {
      const session = service().world.sessions.find(({id}) => id === contentId);
      if (!session) {
        throw new Error(`There is no session ${contentId}.`);
      }
      // The count is a target: with 3 there, 5 adds the fourth and fifth, and 2 removes the third.
      // More than 12 gives 12.
      for (const index of names.keys()) {
        const isThere = members.has(keyOf(contentId, firstId + index));
        if (index < count && !isThere) {
          add(session, index);
        } else if (index >= count) {
          remove(contentId, firstId + index);
        }
      }
      if (isLively) {
        live(contentId);
      }
    },

    /** What the presenter asks of a phone over the hub. */
    ask: (event: string, contentId: number, userId: number, isLit?: boolean) => {
      const {phones} = service();
      const value = phones.find(contentId, userId)?.zoom?.value;
      // Requests for real participants end here, since they are not among the members.
      if (!members.has(keyOf(contentId, userId)) || value === undefined) {
        return;
      }
      if (event === 'onFlashTurnedOn') {
        phones.update(contentId, userId, {isLit});
      } else {
        // Any event but onImageIncreased zooms out here. The ends of the range hold: 400 plus 20
        // stays 400, and 100 minus 20 stays 100.
        const next = value + (event === 'onImageIncreased' ? zoomStep : -zoomStep);
        const zoom = {value: Math.min(mostZoom, Math.max(noZoom, next)), maxValue: mostZoom};
        phones.update(contentId, userId, {zoom});
      }
      showCamera(contentId, userId);
    },

    // Running timers are left alone: each stops itself at the first tick that finds no played
    // member in its room.
    forget: () => members.clear(),
  };
};

export type Played = ReturnType<typeof createPlayed>;
