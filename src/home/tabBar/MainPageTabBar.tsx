import {StyleSheet, View} from 'react-native';
import {appInfo} from '@/platform/appInfo';
import {MainPageTab, type TabDescriptor} from './MainPageTab';

export type TabRoute = {key: string; name: string; params?: object};

type MainPageTabBarProps<Route extends TabRoute> = {
  tabRoutes: Route[];
  selectedTabIndex: number;
  descriptors: Record<string, TabDescriptor>;
  onPress: (route: Route, index: number) => void;
  onLongPress: (route: Route) => void;
};

/** The tabs at the foot of the main screens. */
export const MainPageTabBar = <Route extends TabRoute>({
  tabRoutes,
  selectedTabIndex,
  descriptors,
  onPress,
  onLongPress,
}: MainPageTabBarProps<Route>) => (
  <View style={styles.bar}>
    <View style={styles.panel} role="tablist">
      {tabRoutes.map((route, index) => (
        <MainPageTab
          key={route.key}
          descriptor={descriptors[route.key]}
          isSelected={index === selectedTabIndex}
          onPress={() => onPress(route, index)}
          onLongPress={() => onLongPress(route)}
        />
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    backgroundColor: '#fff',
    boxShadow: '0 -4px 8px rgba(0, 0, 0, 0.25)',
    borderTopWidth: appInfo.system === 'android' ? 1 : 0,
    borderTopColor: '#ddd',
  },
  panel: {flexDirection: 'row', justifyContent: 'space-around', width: '100%', maxWidth: 700},
});
