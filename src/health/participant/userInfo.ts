import type {ContentUser} from '@/core/records/contentUser';
import type {UserAddress} from '@/core/records/currentUser';
import {Gender} from '../healthCodes';

/** What the profile of somebody in a session tells. */
export type UserInfo = {
  name: string;
  avatarUrl?: string | null;
  email?: string | null;
  phoneNumber?: string | null;
  /** As the service writes it. */
  dateOfBirth?: string | null;
  gender?: string;
  address?: UserAddress;
};

/** Another user's record, as the service gives it. */
export type ServerUser = {
  Name: string;
  AvatarUrl?: string | null;
  Email?: string | null;
  PhoneNumber?: string | null;
  DateOfBirth?: string | null;
  Gender?: number | null;
  Address?: UserAddress | null;
};

/** Until the service has told more. */
export const getUserInfoFromContentUser = ({Name, Email, AvatarUrl}: ContentUser): UserInfo => ({
  name: Name,
  email: Email,
  avatarUrl: AvatarUrl,
});

const hasContent = (address: UserAddress) =>
  Object.entries(address).some(([field, value]) => field !== 'Id' && Boolean(value));

export const getUserInfoFromUser = (user: ServerUser): UserInfo => ({
  name: user.Name,
  avatarUrl: user.AvatarUrl,
  email: user.Email,
  phoneNumber: user.PhoneNumber,
  dateOfBirth: user.DateOfBirth,
  gender: Object.entries(Gender).find(([, code]) => code === user.Gender)?.[0],
  address: user.Address && hasContent(user.Address) ? user.Address : undefined,
});
