import type {RequestBuilders} from '@/core/api/apiTypes';
import {apiPath} from '@/core/api/outsideValues';

export enum SessionSortingOrder {
  Desc = 'desc',
  Asc = 'asc',
}

type RemovedSessionsPage = {
  /** From 1. */
  pageNumber: number;
  pageSize: number;
  sortingColumn: string;
  sortingOrder: SessionSortingOrder;
  searchText: string;
};

export const sessionsTrashRequests = {
  getRemovedSessionsByPageRequest: (page: RemovedSessionsPage) => ({
    method: 'get',
    url: '/api/contents',
    params: {
      pageNumber: page.pageNumber,
      pageSize: page.pageSize,
      searchQuery: JSON.stringify({
        Sorting: {Column: page.sortingColumn, Order: page.sortingOrder},
        Filtering: {GeneralFilter: page.searchText},
      }),
      isDeleted: true,
    },
  }),
  restoreSessionRequest: ({sessionId}: {sessionId: number}) => ({
    method: 'post',
    url: apiPath`api/contents/restorecontent/${sessionId}`,
  }),
  deleteSessionPermanentlyRequest: ({sessionId}: {sessionId: number}) => ({
    method: 'post',
    url: apiPath`api/contents/deletepermanently/${sessionId}`,
  }),
  getDeletedFoldersRequest: () => ({method: 'get', url: 'api/folders/deleted'}),
  restoreFolderRequest: ({folderId}: {folderId: number}) => ({
    method: 'post',
    url: apiPath`api/folders/restore/${folderId}`,
  }),
  deleteFolderPermanentlyRequest: ({folderId}: {folderId: number}) => ({
    method: 'post',
    url: apiPath`api/folders/deletePermanently/${folderId}`,
  }),
} satisfies RequestBuilders;
