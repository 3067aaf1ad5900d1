import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {useWindowDimensions} from 'react-native';
import {getGlobalConfig} from '@/core/config/globalConfig';
import {navigateToRoute, replaceStack} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {authService} from '@/core/services';
import {identityClient} from '@/platform/identityClient';
import {reportSignInFailure} from '../signInFailure';
import {getAppDescription, getAppLandingImage, getAppLogoImage} from './editionAssets';
import {HomeView} from './HomeView';

/** In a lower window the picture would push the button out of reach. */
const LOWEST_WINDOW_WITH_PICTURE = 500;
/** The tap after this many opens the developer settings. */
const TAPS_TO_DEVELOPER_SETTINGS = 15;

export const HomeContainer = () => {
  const [isProcessingLogin, setIsProcessingLogin] = useState(false);
  const tapsToDev = useRef(0);
  const {height} = useWindowDimensions();
  const appId = getGlobalConfig()?.appId;

  const onLogin = async () => {
    setIsProcessingLogin(true);
    try {
      await authService.login();
      replaceStack(routes.TenantList);
    } catch (error) {
      reportSignInFailure(error);
    } finally {
      setIsProcessingLogin(false);
    }
  };

  // A browser that allows no second window leaves this page for the sign-in and comes back to it.
  const takeUpSignIn = useEffectEvent(() => {
    if (identityClient.hasReturned()) {
      onLogin();
    }
  });
  useEffect(() => takeUpSignIn(), []);

  const onPicturePress = () => {
    if (tapsToDev.current < TAPS_TO_DEVELOPER_SETTINGS) {
      tapsToDev.current += 1;
    } else {
      tapsToDev.current = 0;
      navigateToRoute(routes.ConfigurationSettings);
    }
  };

  return (
    <HomeView
      logoImage={getAppLogoImage(appId)}
      landingImage={getAppLandingImage(appId)}
      appDescription={getAppDescription(appId)}
      isPictureVisible={height > LOWEST_WINDOW_WITH_PICTURE}
      isProcessingLogin={isProcessingLogin}
      onLogin={onLogin}
      onPicturePress={onPicturePress}
    />
  );
};
