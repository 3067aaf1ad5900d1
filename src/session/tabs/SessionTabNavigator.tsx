import type {BottomTabBarProps} from '@react-navigation/bottom-tabs';
import {createContext, type ReactElement, type ReactNode, useContext, useLayoutEffect} from 'react';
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

const ChosenTabContext = createContext('');

/** A tab that lies frozen below the call hears of the choice through this alone, once it is in front again. */
const provideChosenTab = ({state, children}: TabsLayout) => (
  <ChosenTabContext value={state.routes[state.index].key}>{children}</ChosenTabContext>
);

type TabsLayout = {state: BottomTabBarProps['state']; children: ReactNode};
type RestingTabProps = {tabKey: string; children: ReactElement};

/**
 * The call needs the phone's strength: beside it, a tab that was left for another begins anew. What only
 * lies over the chosen one, such as the call itself, takes nothing from it.
 */
const RestingTab = ({tabKey, children}: RestingTabProps) => {
  const isChosen = useContext(ChosenTabContext) === tabKey;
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

  // `openSessionHandler` waits until the tabs can be reached.
  useLayoutEffect(() => {
    dispatch(sessionNavigationInited());
  }, [dispatch]);

  return (
    <KeyboardAvoidingWrapper>
      <Tab.Navigator
        initialRouteName={getFirstTab(settings)}
        backBehavior="none"
        layout={provideChosenTab}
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
