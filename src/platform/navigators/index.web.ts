import {enableScreens} from 'react-native-screens';

// Off in browsers by default: tabs that aren't in front would stay within reach of the keyboard.
enableScreens();

export {createBottomTabNavigator} from '@react-navigation/bottom-tabs';
export {createDrawerNavigator, useDrawerStatus} from '@react-navigation/drawer';
export {createStackNavigator} from '@react-navigation/stack';
