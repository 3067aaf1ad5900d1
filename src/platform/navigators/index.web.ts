import {enableScreens} from 'react-native-screens';

// Off in browsers by default: tabs that aren't in front would stay within reach of the keyboard.
enableScreens();

/**
 * Phones take no press while one screen gives way to the next. Here they change at once: the second press
 * of a double one would land on what the first has brought.
 */
let pressed: Element | null = null;
document.addEventListener(
  'click',
  event => {
    const isGone = pressed && !pressed.checkVisibility({visibilityProperty: true});
    if (event.detail === 2 && isGone) {
      event.stopPropagation();
      event.preventDefault();
    } else {
      // The control itself: its icon may be another one after each press.
      pressed = (event.target as Element).closest('[tabindex], a, button, input');
    }
  },
  true,
);

export {createBottomTabNavigator} from '@react-navigation/bottom-tabs';
export {createDrawerNavigator, useDrawerStatus} from '@react-navigation/drawer';
export {createStackNavigator} from '@react-navigation/stack';
