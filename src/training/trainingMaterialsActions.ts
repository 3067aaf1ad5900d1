import {
  createRenewedReadActions,
  createSessionReadActions,
} from '@/core/actions/createRequestActions';

/** How many articles of the open session its user hasn't read. */
export const {
  request: getTrainingMaterialsUnreadCountRequest,
  success: getTrainingMaterialsUnreadCountSuccess,
} = createRenewedReadActions<{contentId: number}, number>(
  'GET_TRAINING_MATERIALS_UNREAD_COUNT',
  createSessionReadActions,
);
