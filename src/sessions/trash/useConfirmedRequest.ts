import {useCallback} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import type {ApiRequest} from '@/core/api/apiTypes';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import {askUser} from '@/core/helpers/askUser';
import {useAppDispatch} from '@/core/store/hooks';
import {useApiFetch} from '@/ui/hooks/useApiFetch';

type ConfirmedRequest = {
  question: string;
  request: ApiRequest;
  /** Instead of the service's own words. */
  failureMessage?: string;
  /** It may be done, and only the answer was lost: shows what the service has now. */
  reload: () => unknown;
};

/** Asks the user, then the service, and says why when that fails. True when it is done. */
export const useConfirmedRequest = () => {
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  return useCallback(
    async ({question, request, failureMessage, reload}: ConfirmedRequest) => {
      if (!(await askUser({message: question}))) {
        return false;
      }
      try {
        await apiFetch(request);
        return true;
      } catch (failure) {
        dispatch(addNotification({text: getServiceMessage(failure, failureMessage)}));
        reload();
        return false;
      }
    },
    [apiFetch, dispatch],
  );
};
