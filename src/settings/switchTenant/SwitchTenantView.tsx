/*
 * Shows the list of tenants under a header, with the present one passed on as selected, and covers
 * the time of a switch with an overlay.
 */
import {StyleSheet, View} from 'react-native';
import {SelectTenantCointainer} from '@/auth/tenants/SelectTenantCointainer';
import {goBack} from '@/core/navigation/navigationService';
import HeaderComponent from '@/ui/components/headers';
import {ProcessingOverlay} from '@/ui/components/sheets/ProcessingOverlay';

type SwitchTenantViewProps = {
  currentTenantSubdomain: string | null;
  /**
   * The list stays mounted under the overlay, so a switch that fails leaves the user where they
   * were.
   */
  isProcessing: boolean;
  /**
   * Gets the subdomain, which is what identifies a tenant here, and not a name or number.
   */
  onSelect: (tenantSubdomain: string) => void;
};

export const SwitchTenantView = ({
  currentTenantSubdomain,
  isProcessing,
  onSelect,
}: SwitchTenantViewProps) => (
  <View style={styles.screen}>
    <HeaderComponent title="Switch Tenants" goBack={goBack} disableOfflineIndicator />
    <SelectTenantCointainer selectedTenantSubdomain={currentTenantSubdomain} onSelect={onSelect} />
    {isProcessing && <ProcessingOverlay label="Switching tenants" />}
  </View>
);

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: '#fff'},
});
