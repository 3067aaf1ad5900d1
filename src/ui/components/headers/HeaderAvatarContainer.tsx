/*
 * Connects the account menu to the store and the navigation: it reads the current user, turns two
 * of the menu's callbacks into route changes and the third into a logout.
 */
import {memo} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import {logout} from '@/core/actions/loginActions';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {userSelector} from '@/core/selectors/userSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {useLosingWorkGuard} from '@/ui/hooks/useLosingWorkGuard';
import {HeaderAvatarComponent} from './HeaderAvatarComponent';

export const HeaderAvatarContainer = memo(({style}: {style?: StyleProp<ViewStyle>}) => {
  const dispatch = useAppDispatch();
  // The logout is handed over as a callback, so it is dispatched only when the guard calls it.
  const askBeforeLosingWork = useLosingWorkGuard();
  return (
    <HeaderAvatarComponent
      style={style}
      currentUser={useAppSelector(userSelector)}
      onOpenSettings={() => navigateToRoute(routes.AppSettings)}
      onSwitchTenant={() => navigateToRoute(routes.SwitchTenant)}
      onLogout={() => askBeforeLosingWork(() => dispatch(logout()))}
    />
  );
});
