/*
 * Answers with the contact and profile data of one account, provided that it has a membership in
 * the caller's tenant.
 */
import type {Area} from '../../calls';
import {notFound} from '../../refusal';

export const patientCalls: Area = ({tenant}) => {
  tenant.get('/api/users/getuserbyid/:id', ({world, tenant, service, id}) => {
    const account = world.accounts.find(
      one => one.id === id('id') && one.memberships.some(({tenantId}) => tenantId === tenant.id),
    );
    // An account of another tenant gets the same refusal as an id that does not exist.
    if (!account) {
      throw notFound('The user');
    }
    const {DateOfBirth, Gender, Address} = account.profile;
    return {
      Id: account.id,
      Name: account.name,
      Email: account.email,
      PhoneNumber: account.phoneNumber,
      AvatarUrl: account.avatarPath ? `${service.address}${account.avatarPath}` : null,
      DateOfBirth,
      Gender,
      Address,
    };
  });
};
