import {FAKE_EMAIL_REGEXP} from '@/core/config/fakeEmail';
import type {CurrentUser} from '@/core/records/currentUser';

const withoutFakeDomain = (text?: string | null) => text?.replace(FAKE_EMAIL_REGEXP, '') ?? '';

/** Who was signed up by somebody else may be known by an address alone, which the service made up. */
export const getUserName = (user: CurrentUser | null) =>
  user?.FirstName || user?.LastName
    ? (user.Name ?? '')
    : withoutFakeDomain(user?.Name) || withoutFakeDomain(user?.Email);
