import {Provider} from 'react-redux';
import {configureStore} from '@/core/store/store';
import {RootNavigation} from '@/shell/navigation/RootNavigation';

const {store} = configureStore();

export const App = () => (
  <Provider store={store}>
    <RootNavigation />
  </Provider>
);
