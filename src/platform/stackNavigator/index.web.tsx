/*
 * Joins React Navigation's own stack router with plain views to make a navigator for the browser.
 * The router hook turns the props into a state and a descriptor for each route. Every route is
 * then rendered into a view that fills the whole area, and styles alone decide which one is seen.
 */
import {
  createNavigatorFactory,
  type ParamListBase,
  type StackNavigationState,
  StackRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import type {
  createStackNavigator as CreateStackNavigator,
  StackNavigationOptions,
} from '@react-navigation/stack';
import type {ComponentProps} from 'react';
import {StyleSheet, View, type ViewStyle} from 'react-native';

type PhoneNavigator = ReturnType<typeof CreateStackNavigator>['Navigator'];
type State = StackNavigationState<ParamListBase>;

/**
 * The phones' stack brings swipes, headers and its own cards, which a browser has no use for and
 * which would make a third of the start. Screens below the top one stay as they are, unseen.
 */
const StackNavigator = (props: ComponentProps<PhoneNavigator>) => {
  const {state, descriptors, NavigationContent} = useNavigationBuilder<
    State,
    Parameters<typeof StackRouter>[0],
    Record<string, () => void>,
    StackNavigationOptions,
    Record<string, {data: undefined}>
  >(StackRouter, props);
  return (
    <NavigationContent>
      {state.routes.map((route, index) => {
        const {render, options} = descriptors[route.key];
        // With routes A, B, C and index 2, only C shows. A and B stay mounted under `display:
        // none`, so their React state survives until somebody goes back.
        const isInFront = index === state.index;
        const comesIn = index > 0 && options.animation !== 'none';
        return (
          <View
            key={route.key}
            aria-hidden={!isInFront}
            style={[
              styles.screen,
              comesIn && styles.comingIn,
              options.cardStyle as ViewStyle,
              !isInFront && styles.covered,
            ]}
          >
            {render()}
          </View>
        );
      })}
    </NavigationContent>
  );
};

/**
 * Only the start is given: the browser moves from there to the view's own opacity and place.
 */
const comingIn = {
  animationDuration: '150ms',
  animationTimingFunction: 'ease-out',
  animationKeyframes: [{from: {opacity: 0, transform: 'translateX(24px)'}}],
} as ViewStyle;

const styles = StyleSheet.create({
  screen: {...StyleSheet.absoluteFill, backgroundColor: '#fff'},
  comingIn,
  covered: {display: 'none'},
});

/**
 * The cast keeps the phones' types, but of the options this component reads only `animation` and
 * `cardStyle`.
 */
export const createStackNavigator = createNavigatorFactory(
  StackNavigator,
) as unknown as typeof CreateStackNavigator;
