import {useMemo, useState} from 'react';
import type {IdentityUser} from '@/core/records/identityUser';
import type {Resource} from '@/ui/components/errors';
import {findTenants} from './findTenants';
import {TenantList} from './TenantList';

type TenantListContainerProps = {
  userResource: Resource<IdentityUser>;
  selectedTenantSubdomain?: string | null;
  onSelect: (tenantSubdomain: string) => void;
};

export const TenantListContainer = ({userResource, ...props}: TenantListContainerProps) => {
  const {userTenants} = userResource.read();
  const [searchText, setSearchText] = useState('');
  const tenants = useMemo(() => findTenants(userTenants, searchText), [userTenants, searchText]);
  return (
    <TenantList {...props} tenants={tenants} searchText={searchText} onSearch={setSearchText} />
  );
};
