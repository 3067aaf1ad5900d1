/*
 * Builds the form's yup schemas from shared rules for names and measurements, and picks the one
 * that fits what the form shows and holds.
 */
import {number, object, string} from 'yup';
import {readNumber} from './bodyMeasures';
import type {ProfileFormValues} from './profileFormValues';

/**
 * Trimming comes before the checks, so spaces around a name don't count towards the 35.
 */
const optionalName = string().nullable().trim().max(35, 'Maximum length is 35 characters');
const name = optionalName.required('Required');

/**
 * Reads the original input and not yup's own conversion. Both limits are inclusive.
 */
const measure = (max: number, unit: string) =>
  number()
    .transform((_, typed) => readNumber(typed))
    .typeError('You must specify a number')
    .min(0, `Minimum value is 0 ${unit}.`)
    .max(max, `Maximum value is ${max} ${unit}.`);

const isDateOfBirth = (text?: string) => {
  const date = text ? new Date(text) : undefined;
  // No date is fine. An unreadable one compares as false on both sides and is turned down.
  return !date || (date > new Date(1899, 11, 31) && date < new Date());
};

export const validationSchema = object({firstName: name, lastName: name});

/** Who signed up by a phone number need not have a name. */
export const validationSchemaUserSignUpByPhoneNumber = object({
  firstName: optionalName,
  lastName: optionalName,
});

export const validationSchemaWithHealthData = validationSchema.shape({
  dateOfBirth: string().test('date', 'Date of birth is invalid', isDateOfBirth),
  gender: string(),
  systemOfMeasure: string().required('Required'),
  // Those of the other system follow, but are checked all the same.
  heightCm: measure(303, 'cm'),
  heightFt: measure(9, 'ft'),
  heightIn: measure(12, 'in'),
  weightKg: measure(500, 'kg'),
  weightLbs: measure(1102.31, 'lb'),
});

/**
 * Without health data, one given name makes both required: 'Ann' with no last name fails, while
 * two empty names pass.
 */
export const chooseValidationSchema = (
  {firstName, lastName}: ProfileFormValues,
  showHealthData: boolean,
) => {
  if (showHealthData) {
    return validationSchemaWithHealthData;
  }
  return firstName || lastName ? validationSchema : validationSchemaUserSignUpByPhoneNumber;
};
