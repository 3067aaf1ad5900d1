import {memo, Suspense, useState} from 'react';
import {identityUserService} from '@/core/services';
import {createResource, ErrorBoundary, ErrorMessageWithRetry} from '@/ui/components/errors';
import {Processing} from '@/ui/components/layout/Processing';
import {TenantListContainer} from './TenantListContainer';

type SelectTenantProps = {
  /** The tenant to mark as chosen already. */
  selectedTenantSubdomain?: string | null;
  onSelect: (tenantSubdomain: string) => void;
};

const loadUser = () => createResource(identityUserService.getUser());

/** The tenants of the signed-in account, to pick one from. */
export const SelectTenantCointainer = memo((props: SelectTenantProps) => {
  const [userResource, setUserResource] = useState(loadUser);
  return (
    <ErrorBoundary
      onRetry={() => setUserResource(loadUser())}
      renderFallback={retry => (
        <ErrorMessageWithRetry message="Can't load tenants. Please try later." onRety={retry} />
      )}
    >
      <Suspense fallback={<Processing />}>
        <TenantListContainer {...props} userResource={userResource} />
      </Suspense>
    </ErrorBoundary>
  );
});
