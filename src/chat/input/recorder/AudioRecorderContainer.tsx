import {useIsFocused} from '@react-navigation/native';
import {useCallback, useEffect, useRef, useState} from 'react';
import {AppState} from 'react-native';
import {addNotification} from '@/core/actions/noticeActions';
import {getAbsoluteFilePath, getRelativeFilePath} from '@/core/files/storedPaths';
import {PERMISSIONS_NOT_PROVIDED_MESSAGE} from '@/core/messages';
import {checkDeviceAudioPermissions} from '@/core/permissions/devicePermissions';
import {isStartedContentSelector} from '@/core/selectors/sessionSelectors';
import {useAppDispatch, useAppSelector, useAppStore} from '@/core/store/hooks';
import {showAlert} from '@/platform/alert';
import {recorder} from '@/platform/recorder';
import {useOffline} from '@/ui/hooks/useOffline';
import {recordingsFolder, removeRecording} from '../recordings';
import type {Recording} from '../unsentMessages';
import {AudioRecorderComponent} from './AudioRecorderComponent';
import {formatRecordTime} from './formatRecordTime';

type AudioRecorderProps = {
  isDisabled: boolean;
  /** Ready to be heard and sent. */
  recording?: Recording;
  onRecorded: (recording: Recording) => void;
  onSend: () => void;
  /** The user doesn't want it. */
  onGiveUp: () => void;
  timeRestrisctionMs?: number;
};

const INITIAL_RECORDING_TIME = 0;

const INTERRUPTED_MESSAGE = 'The recording has ended. Your voice message waits in the chat.';

/** Records a voice message. */
export const AudioRecorderContainer = ({
  isDisabled,
  recording,
  onRecorded,
  onSend,
  onGiveUp,
  timeRestrisctionMs = 60_000,
}: AudioRecorderProps) => {
  const dispatch = useAppDispatch();
  const {getState} = useAppStore();
  const {isOfflineMode, skipInOffline} = useOffline();
  const isInCall = useAppSelector(isStartedContentSelector);
  // Before a call, the screen of the call wants the microphone.
  const isInFront = useIsFocused();
  const [isRecorderVisible, setIsRecorderVisible] = useState(false);
  const [recordTime, setRecordTime] = useState(INITIAL_RECORDING_TIME);
  /** It waited already when the recorder opened, as after a failure: only its bin deletes it. */
  const keptPath = useRef<string>(undefined);
  /** What is said belongs where it began, also when its screen goes meanwhile. */
  const running = useRef<{position: number; keep: typeof onRecorded}>(undefined);

  const openRecorder = async () => {
    if (!(await checkDeviceAudioPermissions())) {
      showAlert(PERMISSIONS_NOT_PROVIDED_MESSAGE);
      return;
    }
    skipInOffline(() => {
      if (isStartedContentSelector(getState())) {
        showAlert('', 'Can not record audio during call.');
      } else {
        keptPath.current = recording?.path;
        setIsRecorderVisible(true);
      }
    });
  };

  const tellFailure = useCallback(
    (failure: unknown) => {
      console.warn(failure);
      dispatch(addNotification({text: "Can't record now. Please, try again."}));
    },
    [dispatch],
  );

  /** Gives what was said so far, if anything was. */
  const endRecording = useCallback(async () => {
    const ended = running.current;
    running.current = undefined;
    setRecordTime(INITIAL_RECORDING_TIME);
    const path = ended && (await recorder.stop());
    return path
      ? {...ended, recording: {path: getRelativeFilePath(path), duration: ended.position}}
      : undefined;
  }, []);

  /** Gives whether there is something to be heard and sent. */
  const stopRecord = useCallback(async () => {
    try {
      const ended = await endRecording();
      if (ended?.position) {
        ended.keep(ended.recording);
        return true;
      }
      await removeRecording(ended?.recording);
    } catch (failure) {
      tellFailure(failure);
    }
    return false;
  }, [endRecording, tellFailure]);

  const startRecord = () => {
    // A phone takes a moment to begin. A second tap meanwhile would end what nobody has spoken into yet.
    if (running.current) {
      return;
    }
    const started = {position: INITIAL_RECORDING_TIME, keep: onRecorded};
    running.current = started;
    const report = (reached: number) => {
      // 0 again: the phone has ended the recording, as with a full storage.
      if (reached === 0 && started.position > 0) {
        void stopRecord();
        return;
      }
      started.position = reached;
      setRecordTime(reached);
      if (reached > timeRestrisctionMs) {
        void stopRecord();
      }
    };
    recorder.start(`${recordingsFolder}/${Date.now()}.aac`, report).catch(failure => {
      if (running.current === started) {
        running.current = undefined;
      }
      tellFailure(failure);
    });
  };

  /** What is still being recorded goes. What is ready goes only when the user says so. */
  const hideRecorder = () => {
    setIsRecorderVisible(false);
    endRecording().then(
      ended => removeRecording(ended?.recording),
      error => console.warn(error),
    );
  };

  /** The user didn't ask for it, and may be in the middle of a sentence. */
  const interrupt = useCallback(async () => {
    setIsRecorderVisible(false);
    if (await stopRecord()) {
      dispatch(addNotification({text: INTERRUPTED_MESSAGE}));
    }
  }, [dispatch, stopRecord]);

  const mustClose = isRecorderVisible && (isOfflineMode || isInCall || !isInFront);
  useEffect(() => {
    if (mustClose) {
      void interrupt();
    }
  }, [mustClose, interrupt]);
  useEffect(() => () => void interrupt(), [interrupt]);

  // In the background a phone records nothing, and may end the app.
  useEffect(() => {
    const subscription = AppState.addEventListener('change', status => {
      if (status === 'background') {
        void stopRecord();
      }
    });
    return () => subscription.remove();
  }, [stopRecord]);

  return (
    <AudioRecorderComponent
      isRecorderVisible={isRecorderVisible}
      recordTime={formatRecordTime(recordTime)}
      restrictionTime={formatRecordTime(timeRestrisctionMs)}
      recordUrl={recording && getAbsoluteFilePath(recording.path)}
      recordDuration={recording?.duration ?? 0}
      isDisabled={isDisabled}
      isRecordProcess={recordTime !== INITIAL_RECORDING_TIME}
      startRecord={startRecord}
      stopRecord={stopRecord}
      openRecorder={openRecorder}
      closeRecorder={() => {
        hideRecorder();
        if (recording?.path !== keptPath.current) {
          onGiveUp();
        }
      }}
      returnRecord={() => {
        onSend();
        hideRecorder();
      }}
      removeCurrentAudio={onGiveUp}
    />
  );
};
