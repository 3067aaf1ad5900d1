import {StyleSheet} from 'react-native';
import type {IdentityTenant} from '@/core/records/identityUser';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Text, {growLines} from '@/ui/components/display/Text';
import {readableOn} from '@/ui/theme/contrast';
import {useTheme} from '@/ui/theme/useTheme';

type TenantItemProps = {
  tenant: IdentityTenant;
  /** The tenant that the user works in already. */
  isSelected: boolean;
  onPress: (tenantSubdomain: string) => void;
};

export const TenantItem = ({tenant, isSelected, onPress}: TenantItemProps) => {
  const {primary} = useTheme().colors;
  const selectedText = isSelected && {color: readableOn(primary)};
  return (
    <Touchable
      style={[styles.card, isSelected && {backgroundColor: primary}]}
      disabled={isSelected}
      accessibilityLabel={[tenant.tenantName, tenant.tenantSubdomain, isSelected && 'selected']
        .filter(Boolean)
        .join(', ')}
      onPress={() => onPress(tenant.tenantSubdomain)}
    >
      <Text heading={3} numberOfLines={growLines(1)} style={[styles.name, selectedText]}>
        {tenant.tenantName}
      </Text>
      <Text numberOfLines={1} style={selectedText}>
        {tenant.tenantSubdomain}
      </Text>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 450,
    minHeight: 68,
    justifyContent: 'center',
    gap: 4,
    marginBottom: 10,
    paddingVertical: 12,
    paddingHorizontal: 18,
    borderRadius: 12,
    backgroundColor: '#F7F7F7',
  },
  name: {fontWeight: '600'},
});
