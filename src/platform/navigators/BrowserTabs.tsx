import type {createBottomTabNavigator as CreateBottomTabNavigator} from '@react-navigation/bottom-tabs';
import {createNavigatorFactory, TabRouter, useNavigationBuilder} from '@react-navigation/native';
import type {ComponentProps} from 'react';
import {StyleSheet, View} from 'react-native';
import {VisitedScreens} from './VisitedScreens';

type PhoneNavigator = ReturnType<typeof CreateBottomTabNavigator>['Navigator'];

const TabNavigator = ({tabBar, ...props}: ComponentProps<PhoneNavigator>) => {
  const {state, descriptors, navigation, NavigationContent} = useNavigationBuilder(
    TabRouter,
    props,
  );
  return (
    <NavigationContent>
      <View style={styles.screens}>
        <VisitedScreens state={state} descriptors={descriptors} />
      </View>
      {tabBar?.({state, descriptors, navigation} as never)}
    </NavigationContent>
  );
};

const styles = StyleSheet.create({
  screens: {flex: 1, overflow: 'hidden'},
});

export const createBottomTabNavigator = createNavigatorFactory(
  TabNavigator,
) as unknown as typeof CreateBottomTabNavigator;
