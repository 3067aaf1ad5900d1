import type {BottomTabBarProps} from '@react-navigation/bottom-tabs';
import {useNavigationState} from '@react-navigation/native';
import {type ReactElement, useLayoutEffect} from 'react';
import {useUnreadMessageCount} from '@/chat/useUnreadMessageCount';
import {sessionNavigationInited} from '@/core/actions/sessionActions';
import {type RouteName, routes} from '@/core/navigation/routes';
import {getScreen} from '@/core/navigation/screens';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {isStartedContentSelector} from '@/core/selectors/sessionSelectors';
import {sessionTariningMaterialsUnreadCountSelector} from '@/core/selectors/trainingMaterialsSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {createBottomTabNavigator} from '@/platform/navigators';
import {KeyboardAvoidingWrapper} from '@/ui/components/layout/KeyboardAvoidingWrapper';
import {getFirstTab, getSessionTabs} from './sessionTabs';
import {SessionTabBarContainer} from './tabBar/SessionTabBarContainer';

const Tab = createBottomTabNavigator();

type RestingTabProps = {tabKey: string; children: ReactElement};

/**
 * The call needs the phone's strength: beside it, a tab that was left for another begins anew. What only
 * lies over the chosen one, such as the call itself, takes nothing from it.
 */
const RestingTab = ({tabKey, children}: RestingTabProps) => {
  const isChosen = useNavigationState(state => state.routes[state.index].key === tabKey);
  const isInCall = useAppSelector(isStartedContentSelector);
  return <>{(isChosen || !isInCall) && children}</>;
};

/** The navigator calls this as a plain function, so the hooks have to stand in a component. */
const renderRestingTab = ({route, children}: {route: {key: string}; children: ReactElement}) => (
  <RestingTab tabKey={route.key}>{children}</RestingTab>
);

const renderTabBar = (props: BottomTabBarProps) => <SessionTabBarContainer {...props} />;

export const SessionTabNavigator = () => {
  const dispatch = useAppDispatch();
  const settings = useAppSelector(tenantSettingsSelector);
  const badges: Partial<Record<RouteName, number>> = {
    [routes.Chat]: useUnreadMessageCount(),
    [routes.SessionTariningMaterials]: useAppSelector(sessionTariningMaterialsUnreadCountSelector),
  };

  // Whoever opens the session waits until its tabs can be reached.
  useLayoutEffect(() => {
    dispatch(sessionNavigationInited());
  }, [dispatch]);

  return (
    <KeyboardAvoidingWrapper>
      <Tab.Navigator
        initialRouteName={getFirstTab(settings)}
        backBehavior="none"
        tabBar={renderTabBar}
        screenOptions={{headerShown: false, lazy: true, freezeOnBlur: true}}
      >
        {getSessionTabs(settings).map(({route, label}) => (
          <Tab.Screen
            key={route}
            name={route}
            component={getScreen(route)}
            options={{title: label, tabBarBadge: badges[route]}}
            // An answer that is being given survives the look at another tab.
            layout={route === routes.Forms ? undefined : renderRestingTab}
          />
        ))}
      </Tab.Navigator>
    </KeyboardAvoidingWrapper>
  );
};
