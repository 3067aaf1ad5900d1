import type {ScreenTable} from '@/core/navigation/lazyScreen';

export const trainingScreens: ScreenTable = {};
