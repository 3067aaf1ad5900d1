import {enableScreens} from 'react-native-screens';

// Off in browsers by default: tabs that aren't in front would stay within reach of the keyboard.
enableScreens();

/**
 * Phones take no press while one screen gives way to the next. Here they change at once: the second press
 * of a double one would land on what the first has brought.
 */
let pressed: EventTarget | null = null;
document.addEventListener(
  'click',
  event => {
    const hasGone =
      pressed instanceof Element && !pressed.checkVisibility({visibilityProperty: true});
    if (event.detail > 1 && hasGone) {
      event.stopPropagation();
      event.preventDefault();
    } else {
      pressed = event.target;
    }
  },
  true,
);

export {createBottomTabNavigator} from '@react-navigation/bottom-tabs';
export {createDrawerNavigator, useDrawerStatus} from '@react-navigation/drawer';
export {createStackNavigator} from '@react-navigation/stack';
