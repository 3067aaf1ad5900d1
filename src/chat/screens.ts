import type {ScreenTable} from '@/core/navigation/lazyScreen';

export const chatScreens: ScreenTable = {};
