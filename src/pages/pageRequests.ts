import type {RequestBuilders} from '@/core/api/apiTypes';
import {apiPath} from '@/core/api/outsideValues';
import {timeLimits} from '@/core/api/timeLimits';
import type {NewDrawingAnnotation} from './annotations/annotationActions';

type OfSession = {contentId: number};
type OnePage = {pageId: number};
type OneFolder = {folderId: number};

const pages = {
  getContentMediaRequest: ({contentId}: OfSession) => ({
    method: 'get',
    url: apiPath`/api/pages/bycontent/${contentId}`,
  }),
  getPageRequest: ({pageId}: OnePage) => ({method: 'get', url: apiPath`/api/pages/${pageId}`}),
  removePageRequest: ({pageId}: OnePage) => ({
    method: 'delete',
    url: apiPath`/api/pages/${pageId}`,
  }),
  /** Null stands for the main folder. */
  movePageToFolderRequest: (move: {folderId: number | null; pageIds: number[]}) => ({
    method: 'put',
    url: '/api/pages/moveto',
    data: move,
  }),
  createPageRequest: (page: Record<string, unknown>) => ({
    method: 'post',
    url: '/api/pages',
    data: page,
  }),
  addPDFRequest: (document: Record<string, unknown>) => ({
    method: 'post',
    url: '/api/pages/pdf',
    data: document,
    timeLimit: timeLimits.document,
  }),
  /** The media of all sessions, one part after the other. */
  getContentMediaPagesRequest: ({
    sortingModel,
    contentTypes,
    searchQuery,
    skip,
    take = 25,
  }: {
    sortingModel: {Column: string; Order: string};
    contentTypes: number[];
    searchQuery: string;
    skip: number;
    take?: number;
  }) => ({
    method: 'get',
    url: '/reporting-service/api/Reports/pages',
    params: {
      Column: sortingModel.Column,
      ContentTypes: contentTypes,
      Order: sortingModel.Order,
      PageName: searchQuery,
      skip,
      take,
    },
  }),
} satisfies RequestBuilders;

const viewer = {
  createDrawingAnnotationRequest: ({annotation}: {annotation: NewDrawingAnnotation}) => ({
    method: 'post',
    url: '/api/annotation/addAnnotation',
    data: annotation,
  }),
  getPotreePointCloudSas: ({pageId}: OnePage) => ({
    method: 'get',
    url: apiPath`/api/pages/${pageId}/potreePointCloudSas`,
  }),
  /** Tours that nobody has seen for long are put away. */
  unarchiveMatterportWebPageRequest: ({pageId}: OnePage) => ({
    method: 'post',
    url: '/api/matterport/model/unarchive',
    data: {pageId},
  }),
} satisfies RequestBuilders;

const folders = {
  getContentMediaFoldersRequest: ({contentId}: OfSession) => ({
    method: 'get',
    url: apiPath`/api/pagefolder/bycontent/${contentId}`,
  }),
  createContentFolderRequest: ({
    name,
    contentId,
    parentId,
  }: OfSession & {name: string; parentId: number | null}) => ({
    method: 'post',
    url: '/api/pagefolder',
    data: {Name: name, ContentId: contentId, ParentId: parentId},
  }),
  renameContentFolderRequest: ({folderId, name}: OneFolder & {name: string}) => ({
    method: 'put',
    url: '/api/pagefolder/rename',
    data: {Id: folderId, Name: name},
  }),
  removeContentFolderRequest: ({folderId}: OneFolder) => ({
    method: 'delete',
    url: apiPath`/api/pagefolder/${folderId}`,
  }),
  // Who may open it
  getUsersPageFolderPermissionsRequest: ({folderId}: OneFolder) => ({
    method: 'get',
    url: apiPath`/api/pageFolderPermissions/byFolder/${folderId}`,
  }),
  setPageFolderPrivacyRequest: (privacy: OneFolder & {isPrivate: boolean}) => ({
    method: 'put',
    url: '/api/pageFolder/setPrivacy',
    data: privacy,
  }),
  setPageFolderPermissionsRequest: ({
    folderId,
    usersList,
  }: OneFolder & {usersList: {userId: number; permissions: number[]}[]}) => ({
    method: 'post',
    url: apiPath`/api/pageFolderPermissions/${folderId}`,
    data: usersList,
  }),
} satisfies RequestBuilders;

const trash = {
  getDeletedMediaPagesRequest: ({contentId}: OfSession) => ({
    method: 'get',
    url: apiPath`/api/pages/${contentId}/deleted`,
  }),
  restoreMediaPageRequest: ({pageId}: OnePage) => ({
    method: 'put',
    url: apiPath`/api/pages/${pageId}/restore`,
  }),
  deleteMediaPagePermanentlyRequest: ({pageId}: OnePage) => ({
    method: 'delete',
    url: apiPath`/api/pages/${pageId}/permanently`,
  }),
  getDeletedMediaFoldersRequest: ({contentId}: OfSession) => ({
    method: 'get',
    url: apiPath`/api/pagefolder/${contentId}/deleted`,
  }),
  restoreMediaFolderRequest: ({folderId}: OneFolder) => ({
    method: 'put',
    url: apiPath`/api/pagefolder/${folderId}/restore`,
  }),
  deleteMediaFolderPermanentlyRequest: ({folderId}: OneFolder) => ({
    method: 'delete',
    url: apiPath`/api/pagefolder/${folderId}/permanently`,
  }),
  restoreMediaTrashBinRequest: ({contentId}: OfSession) => ({
    method: 'put',
    url: apiPath`/api/contents/${contentId}/trashbin/restore`,
  }),
  emptyMediaTrashBitRequest: ({contentId}: OfSession) => ({
    method: 'delete',
    url: apiPath`/api/contents/${contentId}/trashbin/empty`,
  }),
} satisfies RequestBuilders;

/** Every call about the pages of a session, their folders and their trash. */
export const pageRequests = {...pages, ...viewer, ...folders, ...trash} satisfies RequestBuilders;
