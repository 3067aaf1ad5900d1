import {FlatList, StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';
import type {IdentityTenant} from '@/core/records/identityUser';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import {Input} from '@/ui/components/inputs';
import {TenantItem} from './TenantItem';

type TenantListProps = {
  tenants: IdentityTenant[];
  searchText: string;
  selectedTenantSubdomain?: string | null;
  onSelect: (tenantSubdomain: string) => void;
  onSearch: (text: string) => void;
};

const faded = 'rgba(0, 0, 0, 0.54)';

const EmptyTenantList = () => (
  <View style={styles.empty}>
    <Icon type="material-community" name="account-details-outline" size={40} color={faded} />
    <Text style={styles.emptyText}>Tenant list is empty...</Text>
  </View>
);

export const TenantList = ({
  tenants,
  searchText,
  selectedTenantSubdomain,
  onSelect,
  onSearch,
}: TenantListProps) => (
  <SafeAreaView edges={['left', 'right', 'bottom']} style={styles.area}>
    <Input
      role="searchbox"
      value={searchText}
      onChangeText={onSearch}
      placeholder="Search"
      rightIcon="magnify"
      autoCapitalize="none"
      autoCorrect={false}
      isErrorMessageAvailable={false}
      containerStyle={styles.search}
    />
    <FlatList
      data={tenants}
      keyExtractor={({tenantSubdomain}) => tenantSubdomain}
      renderItem={({item}) => (
        <TenantItem
          tenant={item}
          isSelected={item.tenantSubdomain === selectedTenantSubdomain}
          onPress={onSelect}
        />
      )}
      ListEmptyComponent={EmptyTenantList}
      contentContainerStyle={styles.list}
      // Without it the first tap only hides the keyboard.
      keyboardShouldPersistTaps="handled"
    />
  </SafeAreaView>
);

const styles = StyleSheet.create({
  area: {flex: 1},
  search: {alignSelf: 'center', width: '100%', maxWidth: 482, paddingHorizontal: 16, paddingTop: 8},
  list: {flexGrow: 1, paddingHorizontal: 16, paddingTop: 14, paddingBottom: 16},
  empty: {flex: 1, alignItems: 'center', justifyContent: 'center', gap: 10},
  emptyText: {color: faded},
});
