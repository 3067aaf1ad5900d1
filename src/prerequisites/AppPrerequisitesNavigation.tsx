import {useEffect, useState} from 'react';
import {cardStyle} from '@/core/navigation/cardStyle';
import {routes} from '@/core/navigation/routes';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {createStackNavigator} from '@/platform/navigators';
import {betweenSides} from '@/ui/components/layout/BetweenSides';
import {Loading} from '@/ui/components/layout/Loading';
import {usePreventGoBack} from '@/ui/hooks/usePreventGoBack';
import {type AppPrerequisitesPage, closeAppPrerequisites} from './appPrerequisitesActions';
import {appPrerequisitesQueueSelector} from './appPrerequisitesSelectors';
import {ForceUpdateContainer} from './forceUpdate/ForceUpdateContainer';
import {PrivacyPolicyContainer} from './privacyPolicy/PrivacyPolicyContainer';

const Stack = createStackNavigator();

const pages = {ForceUpdate: ForceUpdateContainer, PrivacyPolicy: PrivacyPolicyContainer};

/** Stands before the app while something must be dealt with first, one page at a time. */
const AppPrerequisitesNavigation = () => {
  usePreventGoBack();
  const dispatch = useAppDispatch();
  const queue = useAppSelector(appPrerequisitesQueueSelector);
  // The last page stays until the app is in front again.
  const [page, setPage] = useState<AppPrerequisitesPage>();

  useEffect(() => {
    if (queue.length > 0) {
      setPage(queue[0]);
    } else {
      dispatch(closeAppPrerequisites());
    }
  }, [queue, dispatch]);

  if (!page) {
    return <Loading />;
  }
  return (
    <Stack.Navigator screenLayout={betweenSides} screenOptions={{headerShown: false, cardStyle}}>
      <Stack.Screen key={page} name={routes[page]} component={pages[page]} />
    </Stack.Navigator>
  );
};

export default AppPrerequisitesNavigation;
