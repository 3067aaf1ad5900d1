import 'react-native-gesture-handler';
import {registerRootComponent} from 'expo';
import {App} from '@/shell/entry/App';

registerRootComponent(App);
