import {useDeferredValue} from 'react';
import {StyleSheet, View} from 'react-native';
import {routes} from '@/core/navigation/routes';
import {getScreen} from '@/core/navigation/screens';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {createDrawerNavigator, useDrawerStatus} from '@/platform/navigators';
import {SideBarContainer} from '@/settings/sideBar/SideBarContainer';
import {withErrorBoundary} from '@/ui/components/errors';
import {TabBarNavigation} from './TabBarNavigation';

const Drawer = createDrawerNavigator();
const SideBar = withErrorBoundary(SideBarContainer);

const DrawerContent = () => {
  // Nobody sees it yet: the screen in front is drawn first.
  const isDue = useDeferredValue(true, false);
  return (
    // A closed side bar lies beside the window: screen readers must not wander into it.
    <View style={styles.content} aria-hidden={useDrawerStatus() === 'closed'}>
      {isDue && <SideBar />}
    </View>
  );
};

const renderDrawerContent = () => <DrawerContent />;

/** The screens outside a session, beside the side bar. */
export const MainDrawerNavigation = () => {
  // That main page opens the calendar and the training materials itself.
  const {isNewMainPageViewEnabled} = useAppSelector(tenantSettingsSelector);
  return (
    <Drawer.Navigator
      initialRouteName={routes.AppTabs}
      backBehavior="history"
      drawerContent={renderDrawerContent}
      screenOptions={{headerShown: false, drawerType: 'front', lazy: true, freezeOnBlur: true}}
    >
      <Drawer.Screen name={routes.AppTabs} component={TabBarNavigation} />
      <Drawer.Screen name={routes.UserSettings} component={getScreen(routes.UserSettings)} />
      <Drawer.Screen name={routes.Notifications} component={getScreen(routes.Notifications)} />
      {!isNewMainPageViewEnabled && (
        <Drawer.Screen name={routes.Calendar} component={getScreen(routes.Calendar)} />
      )}
      {!isNewMainPageViewEnabled && (
        <Drawer.Screen
          name={routes.TrainingMaterialsTile}
          component={getScreen(routes.TrainingMaterialsTile)}
        />
      )}
      <Drawer.Screen name={routes.TenantSessions} component={getScreen(routes.TenantSessions)} />
    </Drawer.Navigator>
  );
};

const styles = StyleSheet.create({
  content: {flex: 1},
});
