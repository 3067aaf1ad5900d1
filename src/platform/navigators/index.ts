export {createBottomTabNavigator} from '@react-navigation/bottom-tabs';
export {createDrawerNavigator, useDrawerStatus} from '@react-navigation/drawer';
export {createStackNavigator} from '@react-navigation/stack';
