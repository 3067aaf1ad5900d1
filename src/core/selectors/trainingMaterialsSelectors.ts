import type {RootState} from '@/core/store/rootReducer';

/** Of the open session. */
export const sessionTariningMaterialsUnreadCountSelector = (state: RootState) =>
  state.trainingMaterials.unreadCount;
