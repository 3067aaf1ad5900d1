import {addMonths} from 'date-fns/addMonths';
import {format} from 'date-fns/format';
import {startOfMonth} from 'date-fns/startOfMonth';
import type {Phone} from './phone';
import {signIn} from './signIn';

/** Signs in and opens the month. */
export const openCalendar = async (phone: Phone, person: string) => {
  await signIn(phone, person, 'Highroof Inspections');
  await phone.press('Menu');
  await phone.press('Calendar');
  await phone.control(/, today/).waitFor();
};

/** So many months from now: what the months before hold is always elsewhere. */
export const monthAhead = (months: number) => startOfMonth(addMonths(new Date(), months));

export const pressDay = (phone: Phone, day: Date) =>
  phone.press(new RegExp(`^${format(day, 'EEEE, MMMM d')}(,|$)`));

/** A page over the screen, or over another page. What lies below has buttons and fields of the same names. */
export const pageOver = ({page}: Phone, name: string) =>
  page.getByRole('dialog', {name, exact: true});

export const leavePage = async (phone: Phone, name: string) => {
  await pageOver(phone, name).getByRole('button', {name: 'Back'}).click();
  await pageOver(phone, name).waitFor({state: 'hidden'});
};
