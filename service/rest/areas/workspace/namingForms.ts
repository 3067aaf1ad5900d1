import type {FormPrototype} from '../../../world/forms';
import type {Area, TenantCall} from '../../calls';
import {notFound} from '../../refusal';
import {formRecord} from '../forms/sessionForms';

const formOf = (call: TenantCall, isWanted: (form: FormPrototype) => boolean) => {
  const form = call.world.namingForms.find(one => one.tenantId === call.tenant.id && isWanted(one));
  if (!form) {
    throw notFound('The form');
  }
  return formRecord(call, {id: 0}, form);
};

/** The questions whose answers name a session. */
export const namingFormCalls: Area = ({tenant}) => {
  tenant.get('/api/tenantform/gettenantformbysubdomain/:subdomain', call =>
    formOf(call, () => call.params.subdomain === call.tenant.subdomain),
  );
  tenant.get('/api/tenantform/getadditionaltenantform/:id', call =>
    formOf(call, ({id}) => id === call.id('id')),
  );
};
