import {FAKE_EMAIL_REGEXP} from '@/core/config/fakeEmail';
import type {CurrentUser} from '@/core/records/currentUser';

const withoutFakeDomain = (text?: string | null) => text?.replace(FAKE_EMAIL_REGEXP, '') ?? '';

/** A user whom somebody else has signed up may have only an address, which the service made up. */
export const getUserName = (user: CurrentUser | null) =>
  user?.FirstName || user?.LastName
    ? (user.Name ?? '')
    : withoutFakeDomain(user?.Name) || withoutFakeDomain(user?.Email);
