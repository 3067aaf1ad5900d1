import type {RequestBuilders} from '@/core/api/apiTypes';
import {apiPath} from '@/core/api/outsideValues';

/** One page of a list. */
type Page = {skip: number; take: number; search: string};

const materials = '/article-service/api/training-materials';
const contentMaterials = '/article-service/api/content-training-materials';

/** Articles, and their places in sessions: there they are read. */
export const trainingMaterialsRequests = {
  getTrainingMaterialRequest: ({id}: {id: number}) => ({
    method: 'get',
    url: materials + apiPath`/${id}`,
  }),
  getTrainingMaterialsRequest: (page: Page & {contentId: number; attach: boolean}) => ({
    method: 'get',
    url: materials,
    params: page,
  }),
  getContentTrainingMaterialRequest: ({id}: {id: number}) => ({
    method: 'get',
    url: contentMaterials + apiPath`/${id}`,
  }),
  getContentTrainingMaterialsRequest: (
    page: Page & {contentId?: number; fetchContentNames?: boolean},
  ) => ({method: 'get', url: contentMaterials, params: page}),
  attachTrainingMaterialRequest: ({
    trainingMaterialId,
    contentId,
    userIds,
  }: {
    trainingMaterialId: number;
    contentId: number;
    userIds: number[];
  }) => ({
    method: 'post',
    url: contentMaterials,
    data: {TrainingMaterialId: trainingMaterialId, ContentId: contentId, UserIds: userIds},
  }),
  detachTrainingMaterialRequest: ({
    contentTrainingMaterialId,
  }: {
    contentTrainingMaterialId: number;
  }) => ({method: 'delete', url: contentMaterials + apiPath`/${contentTrainingMaterialId}`}),
  getTrainingMaterialsUnreadCountRequest: ({contentId}: {contentId: number}) => ({
    method: 'get',
    url: `${contentMaterials}/unread/count`,
    params: {contentId},
  }),
  markTrainingMaterialsAsReadRequest: ({
    contentTrainingMaterialId,
  }: {
    contentTrainingMaterialId: number;
  }) => ({
    method: 'post',
    url: `${contentMaterials}/mark-as-read`,
    data: {ContentTrainingMaterialId: contentTrainingMaterialId},
  }),
} satisfies RequestBuilders;
