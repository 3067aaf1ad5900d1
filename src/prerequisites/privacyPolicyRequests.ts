import type {RequestBuilders} from '@/core/api/apiTypes';

export const privacyPolicyRequests = {
  getPrivacyPolicyListRequest: () => ({method: 'get', url: '/api/policies/latestPolicies'}),
  checkPrivacyPolicyUpdatesRequest: () => ({method: 'get', url: '/api/policies/needsUpdate'}),
  acceptPrivacyPolicyRequest: ({privacyPolicyIds}: {privacyPolicyIds: number[]}) => ({
    method: 'post',
    url: '/api/policies/accept',
    data: {PoliciesIds: privacyPolicyIds},
  }),
} satisfies RequestBuilders;
