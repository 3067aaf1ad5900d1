import {divideItems, getGridDimensions, placeCells} from './gridLayout';

test('the cells fill the area as evenly as they can', () => {
  const dimensions = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9].map(getGridDimensions);
  expect(dimensions.join(' ')).toBe('1,1 1,1 2,1 2,2 2,2 3,2 3,2 3,3 3,3 3,3');

  // An upright area has more rows, any other more columns.
  const upright = placeCells(5, {width: 300, height: 600});
  expect(upright[4]).toEqual({left: 0, top: 400, width: 150, height: 200});
  const sideways = placeCells(5, {width: 600, height: 300});
  expect(sideways[4]).toEqual({left: 200, top: 150, width: 200, height: 150});
  expect(placeCells(2, {width: 300, height: 300})[1]).toMatchObject({left: 150, top: 0});
});

test('whoever finds no cell stands behind the last one', () => {
  const people = (count: number) => Array.from({length: count}, (_, index) => index + 1);
  expect(divideItems(people(9), 9)).toEqual({shown: people(9), rest: undefined});
  expect(divideItems(people(12), 9)).toEqual({shown: people(8), rest: 9});
});
