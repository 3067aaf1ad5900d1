import {memo, Suspense} from 'react';
import {identityUserService} from '@/core/services';
import {ErrorBoundary, ErrorMessageWithRetry, useResource} from '@/ui/components/errors';
import {Processing} from '@/ui/components/layout/Processing';
import {TenantListContainer} from './TenantListContainer';

type SelectTenantProps = {
  /** The tenant to mark as chosen already. */
  selectedTenantSubdomain?: string | null;
  onSelect: (tenantSubdomain: string) => void;
};

const loadUser = () => identityUserService.getUser();

/** The tenants of the signed-in account, to pick one from. */
export const SelectTenantCointainer = memo((props: SelectTenantProps) => {
  const {resource, reload} = useResource(loadUser);
  return (
    <ErrorBoundary
      onRetry={reload}
      renderFallback={retry => (
        <ErrorMessageWithRetry message="Can't load tenants. Please try later." onRety={retry} />
      )}
    >
      <Suspense fallback={<Processing />}>
        <TenantListContainer {...props} userResource={resource} />
      </Suspense>
    </ErrorBoundary>
  );
});
