import {createNavigatorFactory, StackRouter, useNavigationBuilder} from '@react-navigation/native';
import type {
  createStackNavigator as CreateStackNavigator,
  StackNavigationOptions,
} from '@react-navigation/stack';
import type {ComponentProps} from 'react';
import {StyleSheet, type ViewStyle} from 'react-native';
import {ScreenLayer} from './ScreenLayer';

type PhoneNavigator = ReturnType<typeof CreateStackNavigator>['Navigator'];

const StackNavigator = (props: ComponentProps<PhoneNavigator>) => {
  const {state, descriptors, NavigationContent} = useNavigationBuilder(StackRouter, props);
  return (
    <NavigationContent>
      {state.routes.map(({key}, index) => {
        const {render, options} = descriptors[key];
        const {animation, cardStyle} = options as StackNavigationOptions;
        const comesIn = index > 0 && animation !== 'none';
        return (
          <ScreenLayer
            key={key}
            isInFront={index === state.index}
            style={[comesIn && styles.comingIn, cardStyle as ViewStyle]}
          >
            {render()}
          </ScreenLayer>
        );
      })}
    </NavigationContent>
  );
};

const comingIn = {
  animationDuration: '150ms',
  animationTimingFunction: 'ease-out',
  animationKeyframes: [{from: {opacity: 0, transform: 'translateX(24px)'}}],
} as ViewStyle;

const styles = StyleSheet.create({comingIn});

export const createStackNavigator = createNavigatorFactory(
  StackNavigator,
) as unknown as typeof CreateStackNavigator;
