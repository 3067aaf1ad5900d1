import type {UnknownAction} from '@reduxjs/toolkit';
import * as conference from '@/core/actions/conferenceActions';
import {recordedVideoAttached} from '@/core/actions/recordingActions';
import {getVorlanUserId} from '@/core/helpers/ids';
import type {RootState} from '@/core/store/rootReducer';
import type {ConferenceCommand} from '@/platform/conferencing/types';
import {isPresenterSelector} from '../isPresenterSelector';
import {JitsiEvent} from './jitsiEvents';

/** Commands come as text: "true" switches on. Anything else that isn't "false" says nothing. */
const readState = (text: string | undefined) =>
  text === 'true' ? true : text === 'false' ? false : undefined;

const isFromPresenter = (state: RootState, participantId: string) =>
  isPresenterSelector(getVorlanUserId(participantId) ?? undefined)(state);

const isFromRecorder = (_: RootState, participantId: string) =>
  participantId.startsWith('recorder_');

type CommandHandling = {
  /** Judged by the sender's id in the call: what a command says of itself counts for nothing. */
  isAllowed: (state: RootState, participantId: string) => boolean;
  toAction: (command: ConferenceCommand) => UnknownAction | undefined;
};

/** What this phone does at the wish of others. */
export const receivedCommands: Partial<Record<JitsiEvent, CommandHandling>> = {
  [JitsiEvent.TAKING_SNAPSHOT]: {
    isAllowed: isFromPresenter,
    toAction: ({value}) => conference.jitsiTakeSnapshot({vorlanUserId: getVorlanUserId(value)}),
  },
  [JitsiEvent.SET_REMOTE_USER_VIDEO_STATE]: {
    isAllowed: isFromPresenter,
    toAction: ({value, attributes}) => {
      const isOn = readState(attributes.videoState);
      return isOn === undefined
        ? undefined
        : conference.jitsiRemoteVideoMutedChanged({
            vorlanUserId: getVorlanUserId(value),
            isVideoMuted: !isOn,
          });
    },
  },
  [JitsiEvent.SET_REMOTE_USER_AUDIO_STATE]: {
    isAllowed: isFromPresenter,
    toAction: ({value, attributes}) => {
      const isOn = readState(attributes.audioState);
      return conference.jitsiRemoteAudioMutedChanged({
        vorlanUserId: getVorlanUserId(value),
        isAudioMuted: isOn === undefined ? undefined : !isOn,
      });
    },
  },
  [JitsiEvent.ON_RECORDER_VIDEO_ATTACHED]: {
    isAllowed: isFromRecorder,
    toAction: () => recordedVideoAttached(),
  },
};
