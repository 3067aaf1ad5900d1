/*
 * Fills the screen with white and centres a box of 300 by 200, which holds either the tenant's
 * banner or a spinner. The address comes from the store's tenant settings, so the picture replaces
 * the spinner without any call from outside.
 */
import {StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';
import {lazyScreen} from '@/core/navigation/lazyScreen';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {ColumnView} from '@/ui/components/layout/ColumnView';
import {Spinner} from '@/ui/components/layout/Spinner';

const TenantBanner = lazyScreen(() => import('@/ui/components/cachedImage/TenantBanner'), Spinner);

/** While the app starts or changes the tenant: the tenant's own picture, once it is known. */
export const Loading = () => {
  // An empty address counts as none, because the choice below tests only whether it is truthy.
  const {bannerUrl} = useAppSelector(tenantSettingsSelector);
  return (
    <SafeAreaView style={styles.screen}>
      <ColumnView style={styles.column}>
        <View style={styles.box}>
          {bannerUrl ? <TenantBanner url={bannerUrl} placeholder={<Spinner />} /> : <Spinner />}
        </View>
      </ColumnView>
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: '#fff'},
  column: {alignItems: 'center', justifyContent: 'center'},
  box: {width: 300, height: 200, justifyContent: 'center'},
});
