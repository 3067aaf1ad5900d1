/*
 * Shows a tenant's policies and keeps, per account, the ids of those accepted.
 */
import type {Area, TenantCall} from '../calls';

const accepted = ({account, world}: TenantCall) =>
  world.acceptedPolicies.get(account.id) ?? new Set<number>();

const policiesOf = ({tenant, world}: TenantCall) =>
  world.policies.filter(({tenantId}) => tenantId === tenant.id);

export const policyCalls: Area = ({tenant}) => {
  tenant.get('/api/policies/needsUpdate', call =>
    policiesOf(call).some(({id}) => !accepted(call).has(id)),
  );

  tenant.get('/api/policies/latestPolicies', call =>
    policiesOf(call).map(({id, name, text}) => ({
      Id: id,
      IsAccepted: accepted(call).has(id),
      Name: name,
      Text: text,
    })),
  );

  tenant.post('/api/policies/accept', call => {
    const {account, world, body} = call;
    // Joins old and new ids in a fresh set, so earlier acceptances stay, accepting twice changes
    // nothing, and a first acceptance gets stored.
    world.acceptedPolicies.set(account.id, new Set([...accepted(call), ...body.PoliciesIds]));
  });
};
