import {closeSessionRequest, leaveConference} from '@/core/actions/sessionActions';
import {cardStyle} from '@/core/navigation/cardStyle';
import {routes} from '@/core/navigation/routes';
import {getScreen} from '@/core/navigation/screens';
import {isStartedContentSelector, sessionLoadingSelector} from '@/core/selectors/sessionSelectors';
import {useAppStore} from '@/core/store/hooks';
import {CallCameraView} from '@/platform/callCamera';
import {createStackNavigator} from '@/platform/navigators';
import {usePreventGoBack} from '@/ui/hooks/usePreventGoBack';
import {MainSessionPage} from './MainSessionPage';

const Stack = createStackNavigator();

const onBlack = {cardStyle: {...cardStyle, backgroundColor: '#000000'}};

/** The open session and the pages that cover it whole. The way back out of it closes it. */
const SessionNavigation = () => {
  const store = useAppStore();
  usePreventGoBack(() => {
    const state = store.getState();
    if (!sessionLoadingSelector(state)) {
      store.dispatch(isStartedContentSelector(state) ? leaveConference() : closeSessionRequest());
    }
  });
  return (
    <>
      {/* Phones take what a page covers off the screen, and a camera there gives no photo. */}
      <CallCameraView />
      <Stack.Navigator
        initialRouteName={routes.MainSessionPage}
        screenOptions={{headerShown: false, gestureEnabled: false, cardStyle}}
      >
        <Stack.Screen name={routes.MainSessionPage} component={MainSessionPage} />
        <Stack.Screen
          name={routes.SelectedPageModal}
          component={getScreen(routes.SelectedPageModal)}
          options={onBlack}
        />
        <Stack.Screen
          name={routes.QuestionInfoMedia}
          component={getScreen(routes.QuestionInfoMedia)}
          options={onBlack}
        />
        <Stack.Screen
          name={routes.SessionLidar}
          component={getScreen(routes.SessionLidar)}
          // It covers the session whole: what lies behind is out of reach, and needn't be drawn.
          options={{presentation: 'transparentModal', detachPreviousScreen: true}}
        />
        <Stack.Screen
          name={routes.SessionPreCall}
          component={getScreen(routes.SessionPreCall)}
          options={{presentation: 'modal'}}
        />
      </Stack.Navigator>
    </>
  );
};

export default SessionNavigation;
