import {useEffect, useRef} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {recordingStateStatus} from '@/core/records/recording';
import {contentRecordingSelector} from '@/core/selectors/conferenceSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {getRecordingNotice} from './recordingSteps';

/** Says how the recording goes on, but not how it stood when the screen came. */
export const useRecordingNotices = () => {
  const dispatch = useAppDispatch();
  const status = useAppSelector(state => contentRecordingSelector(state).localRecordingStatus);
  const latest = useRef(status);
  /** The last one that wasn't on its way to another. */
  const settled = useRef(status);
  useEffect(() => {
    if (status === latest.current) {
      return;
    }
    const text = getRecordingNotice(status, settled.current);
    latest.current = status;
    if (status !== recordingStateStatus.PENDING) {
      settled.current = status;
    }
    if (text) {
      dispatch(addNotification({text}));
    }
  }, [status, dispatch]);
};
