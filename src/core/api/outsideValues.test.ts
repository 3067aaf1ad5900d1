import {apiPath, toWholeNumber} from './outsideValues';

it.each([
  [15, 15],
  ['15', 15],
  ['0', null],
  [-3, null],
  ['1.5', null],
  ['1e3', null],
  ['15/../16', null],
  ['99999999999999999999', null],
  ['', null],
  [undefined, null],
  [['15'], null],
])('%p from outside is the id %p', (value, id) => {
  expect(toWholeNumber(value)).toBe(id);
});

it('a value stays in its place of the path', () => {
  expect(apiPath`/api/users/${'a/b?c'}/pages/${7}`).toBe('/api/users/a%2Fb%3Fc/pages/7');
  for (const value of ['..', '.', '']) {
    expect(() => apiPath`/api/users/${value}/pages`).toThrow();
  }
});
