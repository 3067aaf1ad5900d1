import type {ScreenTable} from '@/core/navigation/lazyScreen';

export const formsScreens: ScreenTable = {};
