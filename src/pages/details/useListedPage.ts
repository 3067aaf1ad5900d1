import {useIsFocused} from '@react-navigation/native';
import {useEffect} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {goBack} from '@/core/navigation/navigationService';
import {isPageInitializedSelector, pageListSelector} from '@/core/selectors/pageSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';

/** The page that a screen is about. When it leaves the session, so does the screen. */
export const useListedPage = (pageId: number) => {
  const dispatch = useAppDispatch();
  const page = useAppSelector(state => pageListSelector(state).find(one => one.pageId === pageId));
  // A sign-out or another session empties the whole list, and takes this screen away without a notice.
  const isMissing = useAppSelector(isPageInitializedSelector) && !page;
  // From below another screen, or from another tab, it would send the user back there.
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isMissing && isFocused) {
      goBack();
      dispatch(addNotification({text: 'Page was not found'}));
    }
  }, [isMissing, isFocused, dispatch]);
  return page;
};
