import {lazyScreen, type ScreenTable} from '@/core/navigation/lazyScreen';
import {routes} from '@/core/navigation/routes';

export const homeScreens = {
  [routes.TileList]: lazyScreen(() => import('./mainScreen/MainScreenContainer')),
  [routes.ChatListTile]: lazyScreen(() => import('./chatList/ChatListContainer')),
  [routes.FormListTile]: lazyScreen(() => import('./formList/FormListContainer')),
  [routes.SelectChat]: lazyScreen(() => import('./selectChat/SelectChatNavigator')),
  [routes.SelectChatUserList]: lazyScreen(() => import('./selectChat/SelectChatUserListContainer')),
  [routes.SelectChatSessionList]: lazyScreen(
    () => import('./selectChat/SelectChatSessionListContainer'),
  ),
} satisfies ScreenTable;
