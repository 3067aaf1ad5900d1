import type {UnknownAction} from '@reduxjs/toolkit';
import {eventChannel} from 'redux-saga';
import * as actions from '@/core/actions/conferenceActions';
import {getGlobalConfig} from '@/core/config/globalConfig';
import {getVorlanUserId} from '@/core/helpers/ids';
import type {ConnectionStatsRecord, FramerateStats, ResolutionStats} from '@/core/records/call';
import type {
  CommandListener,
  ConferenceParticipant,
  ConferencingLibrary,
  JitsiConference,
  JitsiTrack,
  LibraryListener,
} from '@/platform/conferencing/types';
import {getTrackId} from '../devices/localTracks';
import {receivedCommands} from '../remoteControl/receivedCommands';

/** A command travels with its sender's id: `handOn` checks the right before it puts the action. */
export type ConferenceItem = UnknownAction | {command: string; from: string; action: UnknownAction};

type Statistics = {
  bitrate?: {video?: {upload?: number; download?: number}};
  connectionQuality: number;
  packetLoss?: {total?: number};
  resolution?: ResolutionStats;
  framerate?: FramerateStats;
};

const toStatsRecord = (stats: Statistics): ConnectionStatsRecord => ({
  bitrateVideoUpload: stats.bitrate?.video?.upload,
  bitrateVideoDownload: stats.bitrate?.video?.download,
  connectionQuality: stats.connectionQuality,
  packetLoss: stats.packetLoss?.total,
  date: new Date().toISOString(),
});

const nameTrack = (track: JitsiTrack) => ({
  trackId: getTrackId(track),
  mediaType: track.getType(),
  participantId: track.getParticipantId(),
});

/** What the library tells of a conference, by its name for it. */
const createListeners = (
  conference: JitsiConference,
  userId: number,
  {conference: names, connectionQuality}: ConferencingLibrary['events'],
  emit: (action: UnknownAction) => void,
): Record<string, LibraryListener> => {
  /** The user's own account on another device isn't reported. */
  const isOther = (id: string) => getVorlanUserId(id) !== userId;

  const reportJoined = (user: ConferenceParticipant) => {
    const id = user.getId();
    const [name, role] = [user.getDisplayName(), user.getRole()];
    const participant = {id, vorlanUserId: getVorlanUserId(id), name, role};
    emit(actions.jitsiParticipantJoined({participant}));
  };

  /** Users who come back before their lost connection has ended are here twice for a while. */
  const findSecond = (id: string) =>
    conference
      .getParticipants()
      .find(
        other => other.getId() !== id && getVorlanUserId(other.getId()) === getVorlanUserId(id),
      );

  return {
    [names.CONFERENCE_JOINED]: () => emit(actions.jitsiConferenceJoined({conference})),
    [names.CONFERENCE_LEFT]: () => emit(actions.jitsiConferenceLeft()),
    [names.CONFERENCE_FAILED]: (code: string) => emit(actions.jitsiConferenceFailed({code})),
    [names.CONFERENCE_ERROR]: (code: string) => emit(actions.jitsiConferenceError({code})),
    [names.KICKED]: () => emit(actions.jitsiUserKicked()),
    [names.USER_JOINED]: (id: string, user: ConferenceParticipant) => {
      if (!isOther(id)) {
        return;
      }
      if (id.startsWith('recorder_')) {
        emit(actions.recorderParticipantJoined({participant: {id}}));
      }
      reportJoined(user);
    },
    [names.USER_LEFT]: (id: string, user: ConferenceParticipant) => {
      if (!isOther(id)) {
        return;
      }
      const second = findSecond(id);
      const participant = {id, vorlanUserId: second ? null : getVorlanUserId(id), user};
      emit(actions.jitsiParticipantLeft({participant}));
      if (second) {
        // The state has one place for each user, and a newcomer hears of the two in any order.
        reportJoined(second);
      }
    },
    [names.USER_ROLE_CHANGED]: (id: string, role: string) => {
      const participant = {id, vorlanUserId: getVorlanUserId(id), role};
      emit(actions.jitsiParticipantUpdated({participant}));
    },
    [names.TRACK_ADDED]: (track: JitsiTrack) => {
      if (!track.isLocal()) {
        emit(actions.jitsiAddTrack({t: track}));
      }
    },
    [names.TRACK_REMOVED]: (track: JitsiTrack) => {
      if (!track.isLocal()) {
        emit(actions.jitsiTrackRemoved(nameTrack(track)));
      }
    },
    [names.TRACK_MUTE_CHANGED]: (track: JitsiTrack) =>
      emit(actions.jitsiTracksMuteChanged({...nameTrack(track), muted: track.isMuted()})),
    [connectionQuality.LOCAL_STATS_UPDATED]: (stats: Statistics) => {
      const participantId = conference.myUserId() ?? '';
      const data = toStatsRecord(stats);
      emit(actions.jitsiConnectionQualityChanged({participantId, data}));
      if (getGlobalConfig()?.isConnectionStatsVisible) {
        emit(actions.jitsiResolutionChanged({data: {...stats.resolution}}));
        emit(actions.jitsiFramerateChanged({data: {...stats.framerate}}));
      }
    },
    [connectionQuality.REMOTE_STATS_UPDATED]: (participantId: string, stats: Statistics) =>
      emit(actions.jitsiConnectionQualityChanged({participantId, data: toStatsRecord(stats)})),
  };
};

/** Listens for what others ask of this phone. Returns the function that stops it. */
export const addConferenceCustomListeners = (
  conference: JitsiConference,
  emit: (item: ConferenceItem) => void,
) => {
  const listeners = Object.entries(receivedCommands).map(([command, {toAction}]) => {
    const listener: CommandListener = (received, from) => {
      const action = toAction(received);
      if (action) {
        emit({command, from, action});
      }
    };
    conference.addCommandListener(command, listener);
    return [command, listener] as const;
  });
  return () => {
    for (const [command, listener] of listeners) {
      conference.removeCommandListener(command, listener);
    }
  };
};

/** All that happens in a conference, in its order. Closed, it listens no more. */
export const addConferenceListeners = (
  conference: JitsiConference,
  userId: number,
  events: ConferencingLibrary['events'],
) =>
  eventChannel<ConferenceItem>(emit => {
    const listeners = Object.entries(createListeners(conference, userId, events, emit));
    for (const [name, listener] of listeners) {
      conference.on(name, listener);
    }
    const removeCommandListeners = addConferenceCustomListeners(conference, emit);
    return () => {
      removeCommandListeners();
      for (const [name, listener] of listeners) {
        conference.off(name, listener);
      }
    };
  });
