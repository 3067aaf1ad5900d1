import {useEffect, useRef} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {contentRecordingSelector} from '@/core/selectors/conferenceSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {getRecordingNotice} from './recordingSteps';

/** Says how the recording goes on, but not how it stood when the screen came. */
export const useRecordingNotices = () => {
  const dispatch = useAppDispatch();
  const status = useAppSelector(state => contentRecordingSelector(state).localRecordingStatus);
  const previous = useRef(status);
  useEffect(() => {
    if (status !== previous.current) {
      const text = getRecordingNotice(status, previous.current);
      previous.current = status;
      if (text) {
        dispatch(addNotification({text}));
      }
    }
  }, [status, dispatch]);
};
