import type {RequestBuilders} from '@/core/api/apiTypes';
import type {SessionUserRole} from '@/core/permissions/roles';
import type {SessionReviewStatus} from '@/core/records/sessionReviewStatus';

type TenantSessionSearch = {
  startDate?: string | Date | null;
  endDate?: string | Date | null;
  searchText?: string;
  sessionStatusList?: number[];
  reviewStatusList?: SessionReviewStatus[];
  sortingColumn?: string;
  sortingOrder?: string;
  skip: number;
  take: number;
};

/** For those who look after all sessions of the tenant. */
export const tenantSessionsRequests = {
  tenantSessionSearchRequest: (search: TenantSessionSearch) => ({
    method: 'get',
    url: '/reporting-service/api/reports/contents/tenant',
    params: {
      skip: search.skip,
      take: search.take,
      searchQuery: JSON.stringify({
        Filtering: {
          CreatedOn: {StartDate: search.startDate, EndDate: search.endDate},
          GeneralFilter: search.searchText,
          SessionStatus: search.sessionStatusList,
          ReviewStatus: search.reviewStatusList,
        },
        Sorting: {Column: search.sortingColumn, Order: search.sortingOrder},
      }),
    },
  }),
  switchOwnerRequest: ({contentId, userId}: {contentId: number; userId: number}) => ({
    method: 'post',
    url: '/api/contents/switchOwner',
    data: {ContentId: contentId, NewOwnerId: userId},
  }),
  joinSessionByAdminRequest: ({
    userId,
    contentId,
    sessionUserRole,
  }: {
    userId: number;
    contentId: number;
    sessionUserRole: SessionUserRole;
  }) => ({
    method: 'post',
    url: '/api/contents/addUser',
    data: {userId, contentId, role: sessionUserRole},
  }),
} satisfies RequestBuilders;
