import {withLatinDigits} from '@/core/helpers/texts';
import type {ServerUserSearchHit} from '@/core/records/userSearchHit';

const emailRegExp = /^[A-Z0-9._%+-]+@[A-Z0-9.-]+\.[A-Z]{2,}$/i;
const phoneNumberRegExp = /^\d{8,15}$/;

/** Somebody without an account, known only by the address or number that was typed. */
export type ExternalSearchUser = {
  Id: 0;
  Name: string;
  UserName: string;
  Email: string;
  PhoneNumber: string;
  IsExternal: true;
  IsFindByPhone: boolean;
  isEmail: boolean;
};

/** The service's record as it came; who was found by phone may have no e-mail address. */
type KnownUser = Omit<ServerUserSearchHit, 'Email'> & {Email?: string | null; IsExternal?: false};

export type FoundUser = KnownUser | ExternalSearchUser;

/** Tells people apart: by their id, or by their address where they have no account. */
export type UserKey = number | string;
export const getUserKey = ({Id, Email}: Pick<FoundUser, 'Id' | 'Email'>): UserKey =>
  Id || (Email ?? '').toLowerCase();

const createExternalUser = (typed: string): ExternalSearchUser | undefined => {
  const text = withLatinDigits(typed).trim();
  const isEmail = emailRegExp.test(text);
  const isPhone = phoneNumberRegExp.test(text);
  return isEmail || isPhone
    ? {
        Id: 0,
        Name: text,
        UserName: text,
        Email: text,
        PhoneNumber: text,
        IsExternal: true,
        IsFindByPhone: isPhone,
        isEmail,
      }
    : undefined;
};

/** Whom the search offers. Only where nobody is found does the typed address stand for somebody new. */
export const getCandidates = (answer: unknown, text: string): FoundUser[] => {
  if (!Array.isArray(answer) || answer.length > 0) {
    return Array.isArray(answer) ? answer : [];
  }
  const external = createExternalUser(text);
  return external ? [external] : [];
};

/** A second press takes somebody out of a choice of several. */
export const toggleUser = (selected: FoundUser[], user: FoundUser): FoundUser[] => {
  const others = selected.filter(one => getUserKey(one) !== getUserKey(user));
  return others.length < selected.length ? others : [...selected, user];
};
