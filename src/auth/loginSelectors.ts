import type {RootState} from '@/core/store/rootReducer';

export const isProcessingSelector = (state: RootState) => state.login.isProcessing;
