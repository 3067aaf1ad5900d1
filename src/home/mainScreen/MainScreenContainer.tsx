import {StatusBar} from 'expo-status-bar';
import {StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';
import {FolderNames} from '@/core/files/folders';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {MainPageNotificationList} from '@/notifications/feed/MainPageNotificationList';
import CachedImage from '@/ui/components/cachedImage';
import {readableOn} from '@/ui/theme/contrast';
import {useTheme} from '@/ui/theme/useTheme';
import {NotificationListHeaderContainer} from '../header/NotificationListHeaderContainer';
import {HOME_PAGE_WIDTH} from '../homePageWidth';
import {Background} from './Background';

const MainScreen = ({backgroundUrl}: {backgroundUrl?: string}) => {
  const {primary} = useTheme().colors;
  return (
    <View style={styles.screen}>
      <StatusBar style={readableOn(primary) === '#fff' ? 'light' : 'dark'} />
      <Background />
      <CachedImage
        imageUrl={backgroundUrl}
        folderName={FolderNames.Background}
        fit="cover"
        style={StyleSheet.absoluteFill}
      />
      <SafeAreaView edges={['left', 'right', 'top']} style={styles.column}>
        <MainPageNotificationList Header={NotificationListHeaderContainer} />
      </SafeAreaView>
    </View>
  );
};

/** The first screen of tenants with a home page. */
const MainScreenContainer = () => (
  <MainScreen backgroundUrl={useAppSelector(tenantSettingsSelector).mobileBackgroundUrl} />
);

const styles = StyleSheet.create({
  screen: {flex: 1},
  column: {flex: 1, alignSelf: 'center', width: '100%', maxWidth: HOME_PAGE_WIDTH},
});

export default MainScreenContainer;
