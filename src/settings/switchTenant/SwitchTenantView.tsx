import {StyleSheet, View} from 'react-native';
import {SelectTenantCointainer} from '@/auth/tenants/SelectTenantCointainer';
import {goBack} from '@/core/navigation/navigationService';
import HeaderComponent from '@/ui/components/headers';

type SwitchTenantViewProps = {
  currentTenantSubdomain: string | null;
  onSelect: (tenantSubdomain: string) => void;
};

export const SwitchTenantView = ({currentTenantSubdomain, onSelect}: SwitchTenantViewProps) => (
  <View style={styles.screen}>
    <HeaderComponent title="Switch Tenants" goBack={goBack} disableOfflineIndicator />
    <SelectTenantCointainer selectedTenantSubdomain={currentTenantSubdomain} onSelect={onSelect} />
  </View>
);

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: '#fff'},
});
