import {useCallback} from 'react';
import {getContentMediaFoldersRequest} from '@/core/actions/pageActions';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {useAppStore} from '@/core/store/hooks';

/**
 * After each change that this user has sent. The hub tells of it too, but over a poor network it can be
 * away for long, and who sees no new folder makes another one.
 */
export const useReloadFolders = () => {
  const {dispatch, getState} = useAppStore();
  return useCallback(() => {
    const content = contentSelector(getState());
    if (content) {
      dispatch(getContentMediaFoldersRequest({contentId: content.contentId}));
    }
  }, [dispatch, getState]);
};
