import type {BottomTabBarProps} from '@react-navigation/bottom-tabs';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {useIsKeyboardShown} from '@/ui/hooks/useIsKeyboardShown';
import {useInsets} from '@/ui/theme/useInsets';
import {getSessionTabs} from '../sessionTabs';
import {SessionTabBar} from './SessionTabBar';

export const SessionTabBarContainer = ({state, descriptors, navigation}: BottomTabBarProps) => {
  const settings = useAppSelector(tenantSettingsSelector);
  const {bottom} = useInsets();
  const isKeyboardShown = useIsKeyboardShown();
  const icons = new Map<string, string>(getSessionTabs(settings).map(tab => [tab.route, tab.icon]));

  const onPress = (index: number) => {
    const {key, name, params} = state.routes[index];
    const {defaultPrevented} = navigation.emit({
      type: 'tabPress',
      target: key,
      canPreventDefault: true,
    });
    if (index !== state.index && !defaultPrevented) {
      navigation.navigate(name, params, {merge: true});
    }
  };

  return (
    <SessionTabBar
      tabs={state.routes.map(({key, name}) => ({
        key,
        icon: icons.get(name) ?? '',
        label: descriptors[key].options.title ?? name,
        badge: descriptors[key].options.tabBarBadge,
      }))}
      selectedTabIndex={state.index}
      // The keyboard covers the strip at the window's foot that the bar keeps clear of otherwise.
      paddingBottom={isKeyboardShown ? 0 : bottom}
      onPress={onPress}
      onLongPress={index =>
        navigation.emit({type: 'tabLongPress', target: state.routes[index].key})
      }
    />
  );
};
