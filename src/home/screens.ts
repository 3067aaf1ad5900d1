import type {ScreenTable} from '@/core/navigation/lazyScreen';

export const homeScreens: ScreenTable = {};
