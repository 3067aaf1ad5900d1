import {StyleSheet, View} from 'react-native';
import {ClearButton} from '@/ui/components/buttons';
import HeaderComponent from '@/ui/components/headers';
import {ProcessingOverlay} from '@/ui/components/sheets/ProcessingOverlay';
import {SelectTenantCointainer} from './SelectTenantCointainer';

type TenantListViewProps = {
  isProcessing: boolean;
  lastTenantSubdomain?: string;
  onLogin: (tenantSubdomain: string) => void;
  onSignout: () => void;
};

export const TenantListView = ({
  isProcessing,
  lastTenantSubdomain,
  onLogin,
  onSignout,
}: TenantListViewProps) => (
  <View style={styles.screen}>
    <HeaderComponent
      title="Tenants"
      disableOfflineIndicator
      leftComponent={
        <ClearButton
          title="Log Out"
          onPress={onSignout}
          buttonStyle={styles.signout}
          titleStyle={styles.signoutTitle}
        />
      }
    />
    <SelectTenantCointainer selectedTenantSubdomain={lastTenantSubdomain} onSelect={onLogin} />
    {isProcessing && <ProcessingOverlay />}
  </View>
);

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: '#fff'},
  // No wider than the header's other end, so that the title stands in the middle.
  signout: {paddingHorizontal: 0},
  signoutTitle: {fontSize: 16, fontWeight: '400'},
});
