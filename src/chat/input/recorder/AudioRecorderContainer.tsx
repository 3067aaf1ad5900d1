import {useCallback, useEffect, useRef, useState} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {getAbsoluteFilePath, getRelativeFilePath} from '@/core/files/storedPaths';
import {PERMISSIONS_NOT_PROVIDED_MESSAGE} from '@/core/messages';
import {checkDeviceAudioPermissions} from '@/core/permissions/devicePermissions';
import {isStartedContentSelector} from '@/core/selectors/sessionSelectors';
import {useAppDispatch, useAppSelector, useAppStore} from '@/core/store/hooks';
import {showAlert} from '@/platform/alert';
import {recorder} from '@/platform/recorder';
import {useLatest} from '@/ui/hooks/useLatest';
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

/** Says a message instead of writing it. */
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
  const [isRecorderVisible, setIsRecorderVisible] = useState(false);
  const [recordTime, setRecordTime] = useState(INITIAL_RECORDING_TIME);
  const position = useRef(INITIAL_RECORDING_TIME);
  const latest = useLatest({onRecorded});

  const openRecorder = async () => {
    if (!(await checkDeviceAudioPermissions())) {
      showAlert(PERMISSIONS_NOT_PROVIDED_MESSAGE);
      return;
    }
    skipInOffline(() => {
      if (isStartedContentSelector(getState())) {
        showAlert('', 'Can not record audio during call.');
      } else {
        setIsRecorderVisible(true);
      }
    });
  };

  const endRecording = useCallback(async () => {
    const duration = position.current;
    position.current = INITIAL_RECORDING_TIME;
    setRecordTime(INITIAL_RECORDING_TIME);
    const path = await recorder.stop();
    return path ? {path: getRelativeFilePath(path), duration} : undefined;
  }, []);

  const tellFailure = useCallback(
    (failure: unknown) => {
      console.warn(failure);
      dispatch(addNotification({text: "Can't record now. Please, try again."}));
    },
    [dispatch],
  );

  const stopRecord = useCallback(
    () => endRecording().then(ended => ended && latest.current.onRecorded(ended), tellFailure),
    [endRecording, latest, tellFailure],
  );

  const startRecord = () => {
    const report = (reached: number) => {
      position.current = reached;
      setRecordTime(reached);
      if (reached > timeRestrisctionMs) {
        void stopRecord();
      }
    };
    recorder.start(`${recordingsFolder}/${Date.now()}.aac`, report).catch(tellFailure);
  };

  /** What is still being recorded goes. What is ready goes only when the user says so. */
  const hideRecorder = useCallback(() => {
    setIsRecorderVisible(false);
    endRecording().then(removeRecording, error => console.warn(error));
  }, [endRecording]);

  const mustClose = isRecorderVisible && (isOfflineMode || isInCall);
  useEffect(() => {
    if (mustClose) {
      hideRecorder();
    }
  }, [mustClose, hideRecorder]);
  useEffect(() => hideRecorder, [hideRecorder]);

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
        onGiveUp();
      }}
      returnRecord={() => {
        onSend();
        hideRecorder();
      }}
      removeCurrentAudio={onGiveUp}
    />
  );
};
