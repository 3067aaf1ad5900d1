import {format} from 'date-fns/format';
import {isValid} from 'date-fns/isValid';
import {parse} from 'date-fns/parse';
import type {CurrentUser} from '@/core/records/currentUser';
import {Gender, SystemOfMeasure} from '@/health/healthCodes';

export const SystemOfMeasureName = {Metric: 'Metric', Imperial: 'Imperial'} as const;
export type SystemOfMeasureName = keyof typeof SystemOfMeasureName;
export type GenderName = keyof typeof Gender;

/** What the user typed stays text; a number was loaded or follows from another field. */
export type Measure = number | string;

export type ProfileFormValues = {
  firstName: string | null;
  lastName: string | null;
  /** ISO date-time, or empty. */
  dateOfBirth: string;
  gender?: GenderName;
  systemOfMeasure?: SystemOfMeasureName;
  heightCm: Measure;
  heightFt: Measure;
  heightIn: Measure;
  weightKg: Measure;
  weightLbs: Measure;
};

const SERVICE_DATE = 'MM/dd/yyyy';

const toFormDate = (date?: string | null) => {
  const day = parse(date ?? '', SERVICE_DATE, new Date());
  return isValid(day) ? day.toISOString() : '';
};

type Codes = Record<string, number>;

const findName = <Names extends Codes>(codes: Names, code?: number | null) =>
  Object.keys(codes).find(name => codes[name] === code) as keyof Names | undefined;

/** Nothing for a user who never chose one: saving a name must not choose for them. */
export const getGenderName = (gender?: number | null): GenderName | undefined =>
  findName(Gender, gender);

export const getInitialValues = (user: CurrentUser | null): ProfileFormValues => ({
  firstName: user?.FirstName ?? null,
  lastName: user?.LastName ?? null,
  dateOfBirth: toFormDate(user?.DateOfBirth),
  gender: getGenderName(user?.Gender),
  systemOfMeasure: findName(SystemOfMeasure, user?.SystemOfMeasure),
  heightCm: 0,
  heightFt: 0,
  heightIn: 0,
  weightKg: 0,
  weightLbs: 0,
});

export const accountFields = [
  'firstName',
  'lastName',
  'dateOfBirth',
  'gender',
  'systemOfMeasure',
] as const satisfies (keyof ProfileFormValues)[];

const areEqual = (
  fields: readonly (keyof ProfileFormValues)[],
  one: ProfileFormValues,
  other: ProfileFormValues,
) => fields.every(field => one[field] === other[field]);

/** Whether nothing has changed that is part of the user's account. Measurements are not. */
export const profileUserDataEqual = (one: ProfileFormValues, other: ProfileFormValues) =>
  areEqual(accountFields, one, other);

export const isProfileEqual = (one: ProfileFormValues, other: ProfileFormValues) =>
  areEqual(Object.keys(one) as (keyof ProfileFormValues)[], one, other);

/** The user's record as the service takes it. What the form doesn't show goes back as it came. */
export const userDataMapper = (
  user: CurrentUser,
  {firstName, lastName, dateOfBirth, gender, systemOfMeasure}: ProfileFormValues,
): Partial<CurrentUser> => {
  const {Line1, Line2, City, State, PostalCode, Country, Id} = user.Address ?? {};
  const isDateKept = dateOfBirth === toFormDate(user.DateOfBirth);
  const chosenDate = dateOfBirth ? format(new Date(dateOfBirth), SERVICE_DATE) : null;
  return {
    Address: {Line1, Line2, City, State, PostalCode, Country, Id},
    Email: user.Email,
    FirstName: firstName?.trim() ?? null,
    LastName: lastName?.trim() ?? null,
    Institution: user.Institution,
    PhoneNumber: user.PhoneNumber,
    Settings: user.Settings,
    DateOfBirth: isDateKept ? (user.DateOfBirth ?? null) : chosenDate,
    ...(gender && {Gender: Gender[gender]}),
    SystemOfMeasure: systemOfMeasure ? SystemOfMeasure[systemOfMeasure] : null,
  };
};
