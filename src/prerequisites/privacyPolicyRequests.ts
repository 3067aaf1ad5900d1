import type {RequestBuilders} from '@/core/api/apiTypes';
import {timeLimits} from '@/core/api/timeLimits';

export const privacyPolicyRequests = {
  getPrivacyPolicyListRequest: () => ({
    method: 'get',
    url: '/api/policies/latestPolicies',
    timeLimit: timeLimits.signIn,
  }),
  checkPrivacyPolicyUpdatesRequest: () => ({
    method: 'get',
    url: '/api/policies/needsUpdate',
    timeLimit: timeLimits.start,
  }),
  acceptPrivacyPolicyRequest: ({privacyPolicyIds}: {privacyPolicyIds: number[]}) => ({
    method: 'post',
    url: '/api/policies/accept',
    data: {PoliciesIds: privacyPolicyIds},
    timeLimit: timeLimits.signIn,
  }),
} satisfies RequestBuilders;
