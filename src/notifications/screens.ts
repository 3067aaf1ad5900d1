import type {ScreenTable} from '@/core/navigation/lazyScreen';

export const notificationsScreens: ScreenTable = {};
