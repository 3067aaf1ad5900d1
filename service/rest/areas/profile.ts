/*
 * Changes the caller's own account: profile fields, name, phone number, picture and signature, up
 * to deleting it. The handlers write straight to the account object; pictures go to `world.files`
 * under the path that the account keeps.
 */
import type {Account} from '../../world/types';
import type {Area} from '../calls';
import {Refusal} from '../refusal';

const dataAddress = /^data:(image\/(?:jpeg|png|gif|webp|heic));base64,([A-Za-z0-9+/=\s]+)$/;

/**
 * Other keys in the body don't reach the profile.
 */
const changeable: (keyof Account['profile'])[] = [
  'Institution',
  'Settings',
  'Address',
  'DateOfBirth',
  'Gender',
  'SystemOfMeasure',
  'NotificationsSettings',
];

/** What users change about themselves. */
export const profileCalls: Area = ({tenant}) => {
  // Some screens send the whole user, others a few fields: what isn't sent stays as it is.
  tenant.put('/api/account', ({account, body}) => {
    for (const key of changeable) {
      if (key in body) {
        Object.assign(account.profile, {[key]: body[key]});
      }
    }
    if ('PhoneNumber' in body) {
      account.phoneNumber = body.PhoneNumber;
    }
    if ('FirstName' in body || 'LastName' in body) {
      // With "Lee" stored as last name, sending only the first name "Ann" gives "Ann Lee". If both
      // end up empty, the old full name stays.
      const {FirstName = account.firstName, LastName = account.lastName} = body;
      account.firstName = FirstName;
      account.lastName = LastName;
      account.name = [FirstName, LastName].filter(Boolean).join(' ') || account.name;
    }
  });

  tenant.post('/api/account/setavatar', ({account, world, body}) => {
    // Without a match the empty array leaves `type` undefined, which the next check refuses.
    const [, type, content] = dataAddress.exec(String(body.data)) ?? [];
    if (!type) {
      throw new Refusal(400, 'This file is no picture.');
    }
    // Each picture gets a new id and so a new path.
    account.avatarPath = `/files/sent/${world.nextId()}`;
    world.files.set(account.avatarPath, {type, content: Buffer.from(content, 'base64')});
  });

  tenant.get('/api/account/removeavatar', ({account}) => {
    account.avatarPath = null;
  });

  tenant.put('/api/users/signature', ({account, world, body}) => {
    if (typeof body.value !== 'string' || !body.value) {
      throw new Refusal(400, 'The signature is empty.');
    }
    account.signature = {Id: world.nextId(), Value: body.value, Type: Number(body.type)};
    return account.signature;
  });

  tenant.delete('/api/account/delete', ({account, service}) => {
    // The account stays in the world, only marked.
    account.isDeleted = true;
    service.identity.forgetAccount(account.guid);
    service.hub.send('onAccountDeleted', [], {userIds: [account.id]});
  });
};
