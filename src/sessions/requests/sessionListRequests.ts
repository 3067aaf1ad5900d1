import type {RequestBuilders} from '@/core/api/apiTypes';
import {apiPath} from '@/core/api/outsideValues';

type OneSession = {sessionId: number};

export type NewSession = {
  ContentNameParts?: {Answer: string; Question: string; Order: number}[];
  Description?: string;
  /** Null for the main list. */
  FolderId: number | null;
  StorageGroupId?: number;
};

type SessionSearch = {
  /** Only this user's own sessions. */
  currentUserId?: number;
  participantIds?: number[] | null;
  searchSessionText?: string;
  pageNumber?: number;
  pageSize?: number;
};

/** What is asked about the user's sessions from outside of them. */
export const sessionListRequests = {
  getSessionsRequest: () => ({method: 'get', url: '/api/contents/geosearch?isWebUser=false'}),
  getSessionApprovalSettingsRequest: () => ({
    method: 'get',
    url: '/api/config/sessionApprovalSettings',
  }),
  addSessionRequest: (session: NewSession) => ({
    method: 'post',
    url: '/api/contents/createcontent',
    data: session,
  }),
  activateContentRequest: ({sessionId}: OneSession) => ({
    method: 'post',
    url: '/api/contents/activate',
    data: {ContentId: sessionId},
  }),
  removeSessionRequest: ({sessionId}: OneSession) => ({
    method: 'delete',
    url: apiPath`/api/contents/${sessionId}`,
  }),
  exitSessionRequest: ({sessionId}: OneSession) => ({
    method: 'post',
    url: apiPath`/api/contents/${sessionId}/leave`,
  }),

  /** The search travels as JSON inside the query: what is absent stays out, a null goes along. */
  getSessionListWithFilteringRequest: ({
    currentUserId,
    participantIds,
    searchSessionText = '',
    pageNumber = 1,
    pageSize = 10,
  }: SessionSearch) => ({
    method: 'get',
    url: '/api/contents',
    params: {
      pageNumber,
      pageSize,
      allContents: true,
      allFolders: true,
      searchQuery: JSON.stringify({
        Sorting: {Column: 'CreatedOn', Order: 'desc'},
        Filtering: {
          GeneralFilter: searchSessionText,
          OwnerId: currentUserId || undefined,
          ParticipantIds: participantIds,
        },
      }),
    },
  }),
  /** Two are enough to know whether there is none, one or more. */
  getSessionForCountRequest: () => ({
    method: 'get',
    url: '/api/contents',
    params: {pageNumber: 1, pageSize: 2, isDeleted: false, allFolders: true, allContents: true},
  }),
} satisfies RequestBuilders;
