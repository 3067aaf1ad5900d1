import {useEffect, useState} from 'react';
import {log} from '@/core/logging/log';
import {useAppDispatch} from '@/core/store/hooks';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {AppPrerequisitesPages, removeFromAppPrerequisitesQueue} from '../appPrerequisitesActions';
import {privacyPolicyRequests} from '../privacyPolicyRequests';
import {
  type PrivacyPolicyItem,
  privacyPolicyListMapper,
  type ServerPrivacyPolicy,
} from './privacyPolicyListMapper';

/**
 * The policies that the user reads, empty until they are loaded. Without them there is nothing to
 * agree to: the page goes, and the service asks again another time.
 */
export const usePrivacyPolicies = () => {
  const dispatch = useAppDispatch();
  const fetch = useApiFetch();
  const [policies, setPolicies] = useState<PrivacyPolicyItem[]>([]);

  useEffect(() => {
    const left = new AbortController();
    const load = async () => {
      const request = privacyPolicyRequests.getPrivacyPolicyListRequest();
      const {data} = await fetch(request, left.signal);
      const items = privacyPolicyListMapper(data as ServerPrivacyPolicy[]);
      if (items.length === 0) {
        throw new Error('there is none');
      }
      setPolicies(items);
    };
    load().catch(error => {
      if (!left.signal.aborted) {
        log(`No policies to show: ${error}`);
        dispatch(removeFromAppPrerequisitesQueue(AppPrerequisitesPages.PrivacyPolicy));
      }
    });
    return () => left.abort();
  }, [dispatch, fetch]);

  return policies;
};
