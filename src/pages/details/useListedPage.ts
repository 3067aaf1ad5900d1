import {useEffect} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {goBack} from '@/core/navigation/navigationService';
import {isPageInitializedSelector, pageListSelector} from '@/core/selectors/pageSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';

/** The page that a screen is about. When it leaves the session, so does the screen. */
export const useListedPage = (pageId: number) => {
  const dispatch = useAppDispatch();
  const page = useAppSelector(state => pageListSelector(state).find(one => one.pageId === pageId));
  // Who signs out or opens another session leaves all pages behind, and needn't hear of one.
  const isMissing = useAppSelector(isPageInitializedSelector) && !page;
  useEffect(() => {
    if (isMissing) {
      goBack();
      dispatch(addNotification({text: 'Page was not found'}));
    }
  }, [isMissing, dispatch]);
  return page;
};
