/*
 * Checks what is left out of a profile: an address with nothing but an Id or empty fields, and a
 * gender whose code isn't known.
 */
import {getUserInfoFromUser} from './userInfo';

it.each([
  [{Id: 3}, undefined],
  [{Id: 3, Line1: '', City: ''}, undefined],
  [null, undefined],
  [
    {Id: 3, City: 'Harbour'},
    {Id: 3, City: 'Harbour'},
  ],
])('an address of %j shows as %j', (Address, address) => {
  expect(getUserInfoFromUser({Name: 'Olga', Address}).address).toEqual(address);
});

it.each([
  [2, 'Female'],
  [0, undefined],
  [9, undefined],
  [null, undefined],
])('the gender %j shows as %j', (Gender, gender) => {
  expect(getUserInfoFromUser({Name: 'Olga', Gender}).gender).toBe(gender);
});
