/**
 * The phones' navigators bring swipes, headers and moving cards. A browser has no use for them, and
 * they would make a third of the start. These here draw the same screens with the same actions.
 */
export {createDrawerNavigator, useDrawerStatus} from './BrowserDrawer';
export {createStackNavigator} from './BrowserStack';
export {createBottomTabNavigator} from './BrowserTabs';
